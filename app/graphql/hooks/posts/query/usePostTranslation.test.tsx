import { act, waitFor } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { usePost } from './usePost'
import { usePostTranslation } from './usePostTranslation'

test('an open post takes over its translation, and keeps its text when there is none', async () => {
  const { latest, tenant } = renderHookWithTenant(() => ({
    post: usePost({ postId: 1 }).data,
    ...usePostTranslation('network-only'),
  }))
  await waitFor(() => expect(latest().post?.content?.title).toBe('Winter timetable'))
  const translate = (languageTo: string) => act(() => latest().getTranslation({ postId: 1, languageTo, limit: 1000 }))
  const answer = await translate('de')
  expect(answer?.post?.id).toBe(1)
  await waitFor(() => expect(latest().post?.content?.title).toBe('[de] Winter timetable'))

  tenant.reply('GetPostLanguageTranslation', { error: 'Not now' })
  await expect(translate('fr')).rejects.toThrow('Not now')
  expect(latest().post?.content?.title).toBe('[de] Winter timetable')
})
