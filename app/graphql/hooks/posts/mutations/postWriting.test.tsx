/*
 * Covers how the content of posts is written: what is cleaned out of it, in which form it is sent,
 * and how the cache follows. New drafts are put into the list that was already read, without
 * asking for it again. A single form field shows its new value at once, returns to the old one
 * after a refusal, and of two quick changes keeps the later.
 */
import { act, screen } from '@testing-library/react'
import { pick } from 'es-toolkit'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import {
  useCreatePostDraft,
  useCreatePrivatePostDraft,
  useDeletePost,
  usePost,
  usePublishPost,
  usePublishPostFormField,
  usePublishPrivatePost,
  useUpdatePostDraft,
} from '~/graphql/hooks/posts/postsHooksIndex'
import { usePostList } from '~/graphql/hooks/posts/query/usePostList'
import { cleanContent } from './cleanContent'

/**
 * The five fields of a file that `cleanAttachment` lets through.
 */
const file = { id: 7, note: 'Bow', thumbnailUrl: null, required: true, inline: false }
/**
 * The same file as the editor holds it. The `type` key marks a list of files for `isFileList`,
 * even where its value is null.
 */
const held = { ...file, type: null, url: '/7.png', saved: { id: 7 } }
const removed = { ...held, id: 8, deleted: true }

// The first entry decides whether a field's value is a list of files. `[removed, held]` has a
// `type` there, so it is cleaned to `[file]`; `pairs` has none, so its entry stays although it
// says `deleted`.
test.each([
  [
    { title: 'T', attachments: [held, removed, held] },
    { title: 'T', attachments: [file, file] },
  ],
  [{ attachments: [removed] }, { attachments: [] }],
  [
    { form: { photos: { value: [removed, held], uploads: 2 } } },
    { form: { photos: { name: 'photos', value: [file] } } },
  ],
  [
    { form: { tags: { value: ['a'] }, none: { value: [] }, pairs: { value: [{ name: 'n', deleted: true }] } } },
    {
      form: {
        tags: { name: 'tags', value: ['a'] },
        none: { name: 'none', value: [] },
        pairs: { name: 'pairs', value: [{ name: 'n', deleted: true }] },
      },
    },
  ],
  [{ form: {} }, { form: {} }],
])('readers get %o without what only the editor needs', (content, cleaned) => {
  expect(cleanContent(content)).toEqual(cleaned)
})

test.each([false, true])('contents are sent as the tenant takes them, as text: %s', async (useAppSync) => {
  const { latest, sent, tenant } = renderHookWithTenant(
    () => ({ ...usePublishPost(), ...useUpdatePostDraft(), ...usePublishPrivatePost(), ...useDeletePost() }),
    { appSettings: { graphql_settings: { useServerless: false, useAppSync } } },
  )
  // Null answers will do, since only the requests are compared.
  for (const name of ['publishPost', 'updatePostDraft', 'publishPrivatePost', 'deletePost'])
    tenant.reply(
      name.replace(/^./, (letter) => letter.toUpperCase()),
      { body: { data: { [name]: null } } },
    )
  const content = { attachments: [held, removed] }
  await act(async () => {
    await latest().publishPost({ postId: 1, content })
    await latest().publishPost({ postId: 1 })
    await latest().updatePostDraft({ postId: 1, content })
    await latest().publishPrivatePost({ postId: 1, content })
    await latest().deletePost({ postId: 1 })
  })
  const encode = (value: object) => (useAppSync ? JSON.stringify(value) : value)
  // Publishing drops the removed file, while the draft keeps it for the editor to bring back.
  // `toEqual` passes over keys that are undefined, so the second call counts as sent without
  // content.
  expect(sent).toEqual([
    { PublishPost: { input: { postId: 1, content: encode({ attachments: [file] }) } } },
    { PublishPost: { input: { postId: 1 } } },
    { UpdatePostDraft: { input: { postId: 1, content: encode(content) } } },
    { PublishPrivatePost: { input: { postId: 1, content: encode(content) } } },
    { DeletePost: { postId: 1, isRecurringTemplateSaveType: false } },
  ])
})

test('a new draft heads the list of drafts that the member has seen, which needs no further answer', async () => {
  // Empty search and parameters have to lead to the same cache entry as `postListInput({ type:
  // 'drafts' })`, which is the one that `listDraft` updates.
  const { latest, client, sent } = renderHookWithTenant(() => ({
    ...useCreatePostDraft(),
    ...useCreatePrivatePostDraft(),
    drafts: usePostList({ type: 'drafts', searchValue: '', extraParams: '' }).postList,
    found: usePostList({ type: 'drafts', searchValue: 'shipyard' }).postList,
  }))
  await expect.poll(() => latest().drafts?.length).toBe(3)
  // The new draft's row needs the room's icon from the cache. Without this query `listDraft` would
  // return early and leave the list as it was.
  await client.query({ query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId: 4 } })
  const before = pick(latest(), ['drafts', 'found'])
  const asked = sent.length
  await act(() => latest().createPostDraft({ folderId: 14, content: { title: 'Brand-new' } }))
  expect(latest().drafts?.map((post) => post.content?.title)).toEqual([
    'Brand-new',
    ...before.drafts!.map((post) => post.content?.title),
  ])
  // The very same array: a search may not match the new draft, so its results are left alone.
  expect(latest().found).toBe(before.found)
  await act(() => latest().createPrivatePostDraft({ recipientUserIds: [2], content: { title: 'Psst' } }))
  // Three drafts and the new one make four; the private draft isn't added to this list.
  expect(latest().drafts).toHaveLength(4)
  // Nothing but the two mutations was sent, so the longer list came from the cache.
  expect(sent.slice(asked).flatMap(Object.keys)).toEqual(['CreatePostDraft', 'CreatePrivatePostDraft'])
})

test('one field of a post changes at once, and goes back when the server refuses', async () => {
  const tenant = createTenant()
  const { latest, sent } = renderHookWithTenant(
    () => ({ post: usePost({ postId: 1 }).data, ...usePublishPostFormField({ postId: 1 }) }),
    { tenant },
  )
  // Undefined until the post has been read with a content that has a form, which lets the polls
  // below start early.
  const form = () => {
    const { post } = latest()
    return post && 'form' in post.content! ? post.content.form : undefined
  }
  await expect.poll(form).toHaveProperty('body')
  const first = form()
  const publish = (formFieldValue: string) =>
    latest().publishPostFormField({ formFieldName: 'berth', formFieldValue, folderId: 2 })
  const release = tenant.hold('PublishPost', { error: 'Refused', fields: { berth: 'Taken' } })
  let refused: Promise<unknown> | undefined
  act(() => {
    refused = publish('north')
  })
  const changed = { ...first, berth: { name: 'berth', value: 'north' } }
  await expect.poll(form).toEqual(changed)
  release()
  // Resolves despite the refusal; a rejection would fail the test here.
  await act(() => refused)
  await expect.poll(form).toEqual(first) // the client tells its readers in a task of its own
  await screen.findByText(/Your changes have been reverted/)

  await act(() => publish('north'))
  expect(form()).toEqual(changed)
  const content = { form: { berth: { name: 'berth', value: 'north' } } }
  // Only the changed field is sent, not the rest of the form.
  expect(sent.at(-1)).toEqual({ PublishPost: { input: { postId: 1, folderId: 2, content } } })

  // Who thinks again while the line is slow gets what they chose last.
  const goOn = tenant.hold('PublishPost', { times: 1 })
  let changes: Promise<unknown> | undefined
  act(() => {
    // South is held up and west waits behind it, so the form shows west before either is answered.
    changes = Promise.all([publish('south'), publish('west')])
  })
  await expect.poll(form).toMatchObject({ berth: { value: 'west' } })
  goOn()
  await act(() => changes)
  const { form: published } = tenant.data.posts.find(({ id }) => id === 1)!.content
  // Checked on the tenant and on the screen, as a late answer for south could otherwise bring the
  // older value back in one of them.
  expect([published.berth, form()?.berth]).toMatchObject([{ value: 'west' }, { value: 'west' }])
})
