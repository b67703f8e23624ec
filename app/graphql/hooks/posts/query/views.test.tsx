/*
 * Checks the numbers of views that a post and its comments show, against a tenant whose views the
 * tests write themselves. A comment has no count of its own at first: it is worked out from the
 * timestamps in the post's list, so several tests look at which requests were sent as well as at
 * the numbers.
 */
import { act } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { GET_COMMENT_VIEWS } from '~/graphql/gql/src/posts/query/getCommentViews'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { GET_POST_VIEWS_COUNT } from '~/graphql/gql/src/posts/query/getPostViewsCount'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { useCommentViewsCount } from './useCommentViewsCount'
import { useMultiAppWhoViewed } from './useMultiAppWhoViewed'
import { usePostViewsCount } from './usePostViewsCount'

/**
 * Timestamps go up by one from 1000: `views(3)` has 1000, 1001 and 1002.
 */
const views = (count: number) =>
  Array.from({ length: count }, (_, place) => ({ userId: 2, timestamp: 1000 + place, sinceEdit: true }))

// The comment is made at 1060, and views of 1000 to 1099 leave 1061 to 1099 after it, which are
// 39. With 101 views the list isn't asked for, and the count is an empty text.
test.each([
  [100, 39],
  [101, ''],
])('of %i views of a post a comment counts those after it, unless its own are known', async (total, count) => {
  const tenant = createTenant()
  const post = tenant.data.posts[0]!
  const commentId = post.comments[0]!.id
  post.views = views(total)
  post.comments[0]!.views = views(7)
  const { latest, client, sent } = renderHookWithTenant(
    () => ({
      ofPost: usePostViewsCount({ postId: 1 }).data,
      ofComment: useCommentViewsCount({ commentId, postId: 1, createdTimestamp: 1060 }).data,
    }),
    { tenant },
  )
  expect(latest()).toEqual({ ofPost: 0, ofComment: 0 })
  await expect.poll(latest).toEqual({ ofPost: total, ofComment: count })
  expect(sent.some((request) => 'GetPostViews' in request)).toBe(total === 100)
  // The comment's own 7 views replace either result as soon as the cache has them.
  await act(() => client.query({ query: GET_COMMENT_VIEWS, variables: { commentId } }))
  await expect.poll(latest).toEqual({ ofPost: total, ofComment: 7 })
})

test('a comment follows who has read its post again, and keeps its count until their list has come', async () => {
  const tenant = createTenant()
  const post = tenant.data.posts[0]!
  const commentId = post.comments[0]!.id
  post.views = views(3)
  const { latest, said, client } = renderHookWithTenant(
    () => useCommentViewsCount({ commentId, postId: 1, createdTimestamp: 1001 }).data,
    { tenant },
  )
  await expect.poll(latest).toBe(1)
  const before = said.length
  // At first only 1002 comes after the comment's 1001. Moving the first view to 1100 makes that
  // two.
  post.views[0]!.timestamp = 1100
  // Only the number is asked for here; the comment has to notice by itself that its list is out of
  // date.
  await act(() => client.query({ query: GET_POST_VIEWS_COUNT, variables: { postId: 1 }, fetchPolicy: 'network-only' }))
  await expect.poll(latest).toBe(2)
  expect(said.slice(before)).not.toContain(0)
})

test('in a small room one answer has the readers of a post, and their number', async () => {
  const { latest, sent, client, rerender } = renderHookWithTenant(
    ({ postId }) => [
      usePostViewsCount({ postId }, 'network-only').data,
      useCommentViewsCount({ commentId: 0, postId, createdTimestamp: 0 }).data,
    ],
    { initialProps: { postId: 2 } },
  )
  // Post and room must be cached before the hook gets `postId` 1, since it chooses its query once
  // for each post.
  await client.query({ query: GET_POST, variables: { postId: 1 } })
  await client.query({ query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId: 1 } })
  const before = sent.length
  rerender({ postId: 1 })
  // Two zeros are equal as well, so the count itself has to be truthy.
  await expect.poll(() => latest().every((count) => count === latest()[0] && count)).toBeTruthy()
  expect(sent.slice(before)).toEqual([{ GetPostViews: { postId: 1 } }])
})

test('each request for a report of viewers sends one', async () => {
  const { latest, sent } = renderHookWithTenant(useMultiAppWhoViewed)
  const email = 'ada@example.org'
  // An id given as text is sent as a number, and the second, equal request must not be answered by
  // the first.
  for (const postId of ['1', 1]) {
    const answer = await act(() => latest().getMultiAppWhoViewed({ postId, email }))
    expect(answer).toBe(true)
  }
  expect(sent).toEqual(Array(2).fill({ GetMultiAppWhoViewed: { input: { postId: 1, email } } }))
})
