/*
 * Shows a post and translates it through one hook, checking that answers are not mixed up and that
 * the shown post is untouched.
 */
import { act, waitFor } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { usePost } from './usePost'
import { usePostTranslation } from './usePostTranslation'

test('each language comes with an answer of its own, and the post stays as it was written', async () => {
  const { latest, tenant } = renderHookWithTenant(() => ({
    post: usePost({ postId: 1 }).data,
    ...usePostTranslation(),
  }))
  await waitFor(() => expect(latest().post?.content?.title).toBe('Winter timetable'))
  const translate = (languageTo: string) => latest().getTranslation({ postId: 1, languageTo, limit: 1000 })
  // Both run at once through the same lazy query: neither may cancel the other or receive its
  // answer.
  const answers = await act(() => Promise.all([translate('de'), translate('fr')]))
  expect(answers.map((answer) => answer?.post?.content?.title)).toEqual([
    '[de] Winter timetable',
    '[fr] Winter timetable',
  ])

  tenant.reply('GetPostLanguageTranslation', { error: 'Not now' })
  await act(() => expect(translate('es')).rejects.toThrow('Not now'))
  // With 'no-cache' neither translation was written over the title that `usePost` reads.
  expect(latest().post?.content?.title).toBe('Winter timetable')
})
