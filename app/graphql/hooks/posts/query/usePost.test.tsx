/*
 * Runs `usePost` and `useLazyPost` against a test tenant and checks what they show before, during
 * and after a read. `list` writes a listed post straight into the client's cache, while
 * `tenant.reply` delays or refuses the server's answer, so each test decides which of the two has
 * something to tell. `latest` gives the newest result of the hook and `said` the run of them,
 * which lets a test rule out a wrong state that shows only in passing.
 */
import { act } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { POST_LIST_FIELDS } from '~/graphql/gql/src/posts/fragments/postListFields'
import { useLazyPost } from './useLazyPost'
import { usePost } from './usePost'

type Client = ReturnType<typeof renderHookWithTenant>['client']

/** What a list tells of a post. */
const listed = (id: number) => ({
  __typename: 'Post' as const,
  id,
  content: { __typename: 'PostContent' as const, id, title: `Listed ${id}`, coverUrl: null },
  room: null,
  folder: null,
  form: null,
  user: null,
  deleted: false,
  read: false,
  bookmarked: false,
  featured: false,
  archived: false,
  totalComments: 0,
  lastCommentTimestamp: 1_766_000_000,
  type: 'wiki',
  typeSpecificProps: '{"done":true}',
  isPrivate: false,
  draft: false,
  scheduledDraft: false,
  scheduledTime: null,
  createdTimestamp: 1,
  editedTimestamp: null,
})
/**
 * Writes to the record that `readListedPost` looks up. The data must fill the whole fragment, or
 * that read would come back null.
 */
const list = (client: Client, id: number) =>
  client.cache.writeFragment({
    id: `Post:${id}`,
    fragment: POST_LIST_FIELDS,
    fragmentName: 'postListFields',
    data: listed(id),
  })

/**
 * The delay leaves time to look at the hook between the question and its answer.
 */
const slowTenant = () => {
  const tenant = createTenant()
  tenant.reply('GetPost', { delay: 300 })
  return tenant
}

test('a post shows what a list told of it until it has come', async () => {
  const { said, latest, client, rerender, sent } = renderHookWithTenant(
    ({ postId }: { postId: number }) => usePost({ postId }),
    { tenant: slowTenant(), initialProps: { postId: Number.NaN } },
  )
  // NaN skips the query, so there is neither loading nor a post.
  expect(latest()).toMatchObject({ loading: false, data: null })
  list(client, 1)
  rerender({ postId: 1 })
  // `list` wrote `typeSpecificProps` as a string; it is read from the cache as an object.
  expect(latest()).toMatchObject({
    loading: true,
    data: { cached: true, content: { title: 'Listed 1' }, typeSpecificProps: { done: true } },
  })

  await expect.poll(() => latest().loading).toBe(false)
  expect(latest().data).toMatchObject({
    content: { title: 'Winter timetable', form: { body: { name: 'body' } }, attachments: [{ id: 1, inline: true }] },
    room: { name: 'Harbour news' },
    totalLikes: 2,
  })
  expect(latest().data).not.toHaveProperty('cached')

  const before = said.length
  await act(() => latest().refetch())
  // A refetch has a network status of its own, which `usePost` does not count as loading; the post
  // must stay whole in every result meanwhile.
  expect(said.slice(before).filter(({ loading, data }) => loading || !data || 'cached' in data)).toEqual([])
  // One for the first read and one for the refetch; the NaN render sent none.
  expect(sent.filter((operation) => 'GetPost' in operation)).toHaveLength(2)

  rerender({ postId: Number.NaN })
  expect(latest()).toMatchObject({ loading: false, data: null })
  rerender({ postId: 2 })
  // Post 2 was neither read nor listed, so nothing can stand in for it while it loads.
  expect(latest()).toMatchObject({ loading: true, data: null })
})

test('a refused post falls back to what a list told of it', async () => {
  const tenant = createTenant()
  tenant.reply('GetPost', { error: 'No access' })
  const { latest, client, rerender } = renderHookWithTenant(
    ({ postId }: { postId: number }) => ({ now: usePost({ postId }), lazy: useLazyPost() }),
    { tenant, initialProps: { postId: 2 } },
  )
  await expect.poll(() => latest().now.error?.message).toBe('No access')
  // With no record of post 2 in the cache, both fallbacks of `usePost` find nothing.
  expect(latest().now.data).toBeNull()
  list(client, 1)
  rerender({ postId: 1 })
  await expect.poll(() => latest().now.error?.message).toBe('No access')
  expect(latest().now.data).toMatchObject({ id: 1, cached: true })

  // The promise rejects for whoever called `getPost`, while the `data` of the hook falls back to
  // the listed post.
  await act(() => expect(latest().lazy.getPost({ postId: 1 })).rejects.toThrow('No access'))
  expect(latest().lazy.data).toMatchObject({ id: 1, type: 'wiki' })
})

test('neither a failed nor a running read takes an open post back to what a list told of it', async () => {
  const tenant = createTenant()
  const { said, latest, client, rerender } = renderHookWithTenant(
    ({ fetchPolicy }: { fetchPolicy: 'cache-first' | 'cache-and-network' | 'network-only' }) =>
      usePost({ postId: 1 }, fetchPolicy),
    { tenant, initialProps: { fetchPolicy: 'cache-first' } },
  )
  await expect.poll(() => latest().data?.content?.title).toBe('Winter timetable')
  // Whole and listed post share one cache record: the title turns into "Listed 1", while
  // `totalLikes`, which the list does not tell, stays 2.
  act(() => void list(client, 1))
  const whole = expect.objectContaining({ totalLikes: 2, content: expect.objectContaining({ title: 'Listed 1' }) })
  await expect.poll(() => latest().data).toEqual(whole)

  const before = said.length
  const answerLate = tenant.reply('GetPost', { error: 'Out of order', delay: 50 })
  await act(() =>
    latest()
      .refetch()
      .catch(() => {}),
  )
  expect(latest().error?.message).toBe('Out of order')
  // A change in the cache, here from 2 likes to 3, must still reach the screen after the failed
  // read.
  act(() => void client.cache.modify({ id: 'Post:1', fields: { totalLikes: () => 3 } }))
  await expect.poll(() => latest().data).toMatchObject({ totalLikes: 3 })
  answerLate()
  // Both policies go to the server though the post is held. With 'network-only' the query can be
  // without data while it waits, and `readWholePost` has to fill the gap.
  for (const fetchPolicy of ['cache-and-network', 'network-only'] as const) {
    rerender({ fetchPolicy })
    await act(() => latest().refetch())
  }
  // `totalLikes` tells a whole post from a listed one, as `listed` has no such field.
  expect(said.slice(before).filter(({ data }) => !data || 'cached' in data || !('totalLikes' in data))).toEqual([])
  expect(latest()).toMatchObject({ error: undefined, data: { content: { title: 'Winter timetable' } } })
})

test('a post read on demand shows what a list told of the very post that was asked for last', async () => {
  const { latest, client } = renderHookWithTenant(useLazyPost, { tenant: slowTenant() })
  expect(latest()).toMatchObject({ loading: false, data: undefined })
  list(client, 1)
  list(client, 2)
  const runs: ReturnType<ReturnType<typeof useLazyPost>['getPost']>[] = []
  // Keeps the promise instead of awaiting it: `act` would otherwise last until the answer, and the
  // loading state would be missed.
  const ask = (postId: number) => act(async () => void runs.push(latest().getPost({ postId })))
  await ask(2)
  expect(latest().data).toMatchObject({ content: { title: 'Listed 2' } })
  await ask(1)
  expect(latest().data).toMatchObject({ content: { title: 'Listed 1' } })
  // Unlike `usePost`, the lazy hook hands on the listed post without a mark.
  expect(latest().data).not.toHaveProperty('cached')

  // Settled rather than all, since the read of post 2 is refused; that must not disturb the data
  // of post 1, which was asked for last.
  const answers = await act(() => Promise.allSettled(runs))
  expect(answers).toMatchObject([
    { reason: { message: 'No such post' } },
    { value: { getPost: { content: { title: 'Winter timetable' } } } },
  ])
  expect(latest().data).toMatchObject({ content: { title: 'Winter timetable' } })
})
