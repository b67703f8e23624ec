/*
 * Checks when finishing file 7 marks post 1 as met in the cache, and when the post is asked for
 * again instead. Each row places files in the attachments and in a form field, and the number of
 * requests tells the two ways apart.
 */
import { act } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { usePost } from '../query/usePost'
import { useMarkTrainingCompleted } from './useMarkTrainingCompleted'

/**
 * `marks` come last, so a row can override `required`.
 */
const file = (id: number, marks = {}) => ({ id, url: `/cdn/${id}`, inline: false, required: true, ...marks })

test.each([
  ['alone in the list', [file(7)], null, true],
  ['in a field, beside a file to be read at will', [file(8, { required: false })], [file(7)], true],
  ['beside the draft of another', [file(7), file(8, { draft: true })], 'text', true],
  ['in the list and in a field', [file(7)], [file(7)], true],
  ['beside another in the list', [file(7), file(8)], undefined, false],
  ['beside another in a field', [file(7)], [file(8)], false],
  ['not required itself', [file(7, { required: false }), file(8)], '', false],
])('who has watched a film that is %s is done, or the server is asked', async (_, attachments, value, isDone) => {
  const tenant = createTenant()
  const { content } = tenant.data.posts.find(({ id }) => id === 1)!
  Object.assign(content, { attachments, form: { ...content.form, films: { value } } })
  const { latest, client, sent } = renderHookWithTenant(
    () => ({ post: usePost({ postId: 1 }).data, ...useMarkTrainingCompleted({ attachmentId: 7 }) }),
    { tenant },
  )
  // The post must be in the cache before `modify` can change it.
  await expect.poll(() => latest().post).toHaveProperty('requirementsMet')
  // Forced to false, because `markCompleted` returns early for a post whose requirements are met.
  act(() => void client.cache.modify({ id: 'Post:1', fields: { requirementsMet: () => false } }))
  await expect.poll(() => latest().post).toMatchObject({ requirementsMet: false })

  act(() => latest().markCompleted({ postId: 1 }))
  if (isDone) await expect.poll(() => latest().post).toMatchObject({ requirementsMet: true })
  // The first request is the hook's own read of the post; a second one is the new read.
  expect(sent).toHaveLength(isDone ? 1 : 2)
})
