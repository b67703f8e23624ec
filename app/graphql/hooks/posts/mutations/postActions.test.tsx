/*
 * Runs the actions on a post against a fake tenant and compares what the hook returns with what
 * was sent. Likes, subscriptions and the switch for comments show before the answer and are taken
 * back after a refusal; bookmarking, featuring and archiving change the post only once they are
 * answered. The other tests cover changes whose outcome is unknown, a change of session, a post
 * that isn't open, and marking lists as read.
 */
import { act, screen } from '@testing-library/react'
import { deleteCookies, setCookie } from 'kits/session-native/keyStore'
import { deliverUnsavedWork } from 'kits/session-native/unsavedWork'
import { cutLine } from 'tests/cutLine'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, onTestFinished, test } from 'vitest'
import {
  type PostDetails,
  useArchivePost,
  useBookmarkPost,
  useDisableComments,
  useEnableComments,
  useFeaturePost,
  useLikePost,
  useMarkAllRead,
  usePost,
  useSubscribeToPost,
  useUnArchivePost,
  useUnBookmarkPost,
  useUnFeaturePost,
  useUnlikePost,
  useUnsubscribeFromPost,
} from '~/graphql/hooks/posts/postsHooksIndex'

/**
 * The post that is read is always number 1, while the actions follow `postId`. A rerender with
 * another id thus aims the actions at a post that this hook hasn't read.
 */
const useActions = ({ postId }: { postId: number }) => ({
  post: usePost({ postId: 1 }).data,
  ...useLikePost({ id: postId }),
  ...useUnlikePost({ id: postId }),
  ...useSubscribeToPost({ postId }),
  ...useUnsubscribeFromPost({ postId }),
  ...useDisableComments({ postId }),
  ...useEnableComments({ postId }),
  ...useBookmarkPost({ postId }),
  ...useUnBookmarkPost({ postId }),
  ...useFeaturePost({ postId }),
  ...useUnFeaturePost({ postId }),
  ...useArchivePost({ postId }),
  ...useUnArchivePost({ postId }),
})
/**
 * Leaves the keys of `useActions` that can be called, so that `run` can pick an action by its
 * name.
 */
type Action = Exclude<keyof ReturnType<typeof useActions>, 'post' | 'loading' | 'error'>

/**
 * Waits until the post has been read: the changes that show at once are worked out from the post
 * in the cache.
 */
async function openPost() {
  const drawn = renderHookWithTenant(useActions, { initialProps: { postId: 1 } })
  await expect.poll(() => drawn.latest().post).toHaveProperty('totalLikes')
  return drawn
}
type Opened = Awaited<ReturnType<typeof openPost>>
const run = ({ latest }: Opened, action: Action): Promise<unknown> => latest()[action]()
/**
 * Operations are named like their actions but with a capital: `likePost` sends `LikePost`.
 */
const operationOf = (action: Action) => action.replace(/^./, (letter) => letter.toUpperCase())

// Each row has an action with what it changes, then its opposite with the state that the post
// starts from. For likes the count goes from 2 to 3, back to 2 on the refusal, to 3 on the second
// try, and then the same way down again.
test.each<[Action, Partial<PostDetails>, Action, Partial<PostDetails>]>([
  ['likePost', { likedByMe: true, totalLikes: 3 }, 'unlikePost', { likedByMe: false, totalLikes: 2 }],
  ['subscribeToPost', { subscribed: true }, 'unsubscribeFromPost', { subscribed: false }],
  ['disableComments', { prohibitComments: true }, 'enableComments', { prohibitComments: false }],
])('%s and its opposite show at once, and a refusal takes them back and is told', async (on, changed, off, first) => {
  const opened = await openPost()
  const { tenant, latest } = opened
  expect(latest().post).toMatchObject(first)
  for (const [action, before, after] of [
    [on, first, changed],
    [off, changed, first],
  ] as const) {
    // The answer is held back until `answer()`, so the next poll can only see what shows ahead of
    // it.
    const answer = tenant.hold(operationOf(action), { error: 'Refused' })
    let refused: Promise<unknown> | undefined
    act(() => {
      refused = run(opened, action)
    })
    await expect.poll(() => latest().post).toMatchObject(after)
    answer()
    // A refusal doesn't reject here: the await would throw. The member learns of it from the
    // message on the screen instead.
    await act(() => refused)
    await expect.poll(() => latest().post).toMatchObject(before)
    await screen.findByText(`An error occurred when trying to "${operationOf(action)}".`)
    // The second try goes through, which also leaves the post as the opposite action expects to
    // find it.
    await act(() => run(opened, action))
    await expect.poll(() => latest().post).toMatchObject(after)
  }
})

test('who thinks again while nobody knows what became of a like gets what they chose last', async () => {
  const opened = await openPost()
  const { tenant, latest } = opened
  const mend = cutLine(tenant, 'LikePost')
  act(() => void run(opened, 'likePost'))
  await expect.poll(() => latest().post).toMatchObject({ likedByMe: true, totalLikes: 3 })
  // This one waits for its turn behind the like, yet shows at once on top of it: the count goes
  // from 3 back to 2.
  act(() => void run(opened, 'unlikePost'))
  await expect.poll(() => latest().post).toMatchObject({ likedByMe: false, totalLikes: 2 })
  mend()
  await act(deliverUnsavedWork) // as a sign-out does
  await expect.poll(() => latest().post).toMatchObject({ likedByMe: false, totalLikes: 2 })
  // The tenant has to agree with the screen: two likes, as before both changes.
  expect(tenant.data.posts.find(({ id }) => id === 1)!.likedBy).toHaveLength(2)
  expect(screen.queryByRole('alert')).toBeNull()
})

test('who signs in next reads nothing of a change that the member before has left in doubt', async () => {
  onTestFinished(() => deleteCookies(['session_key']))
  const opened = await openPost()
  cutLine(opened.tenant, 'LikePost')
  let begun: Promise<unknown[]> | undefined
  act(() => {
    // Both change the same post, so the bookmark isn't sent while the like is in doubt.
    begun = Promise.all([run(opened, 'likePost'), run(opened, 'bookmarkPost')])
  })
  await expect.poll(() => opened.latest().post).toMatchObject({ likedByMe: true })
  setCookie('session_key', 'another')
  // The second result is the bookmark's. It resolves without data rather than rejecting, so its
  // caller has no failure to report to the member who is signed in now.
  await act(async () => expect((await begun)?.[1]).toEqual({ data: undefined }))
  expect(opened.sent.filter((operation) => 'BookmarkPost' in operation)).toEqual([])
  expect(screen.queryByRole('alert')).toBeNull()
})

test('a change that never reached the post is taken back, and its member reads why', async () => {
  const opened = await openPost()
  const { tenant, latest } = opened
  tenant.reply('SubscribeToPost', { error: 'Internal server error', times: 1 }) // so nobody knows at first
  await act(() => run(opened, 'subscribeToPost'))
  await screen.findByText('Your changes have been reverted.')
  await expect.poll(() => latest().post).toMatchObject({ subscribed: false })
})

// Unlike the switches above, these reject on a refusal, so the caller has to handle it.
test.each<[Action, string, Action]>([
  ['bookmarkPost', 'bookmarked', 'unBookmarkPost'],
  ['featurePost', 'featured', 'unFeaturePost'],
  ['archivePost', 'archived', 'unArchivePost'],
])('%s and its opposite wait for the answer', async (on, field, off) => {
  const opened = await openPost()
  const { tenant, latest, said } = opened
  for (const [action, value] of [
    [on, true],
    [off, false],
  ] as const) {
    const relent = tenant.reply(operationOf(action), { error: 'Refused' })
    const before = said.length
    await act(() => expect(run(opened, action)).rejects.toThrow('Refused'))
    // Looks through everything the hook returned since the call, not just the latest, so a value
    // that showed for a single render would be caught too.
    for (const { post } of said.slice(before)) expect(post).not.toMatchObject({ [field]: value })
    relent()
    await act(() => run(opened, action))
    expect(latest().post).toMatchObject({ [field]: value })
  }
})

test('likes are never fewer than none, and a post that is not open is left alone', async () => {
  const { latest, said, client, rerender, sent } = await openPost()
  // Puts the count at 0 in the cache alone, where taking one like away would give -1.
  act(() => void client.cache.modify({ id: 'Post:1', fields: { totalLikes: () => 0 } }))
  await act(() => latest().unlikePost())
  // Renders without a count are taken as 0, so only a negative count could bring the minimum below
  // 0.
  expect(Math.min(...said.map(({ post }) => (post && 'totalLikes' in post && post.totalLikes) || 0))).toBe(0)

  // Post 2 has never been read here, so there is nothing to work the change out from: the call
  // rejects and no request leaves.
  rerender({ postId: 2 })
  const before = sent.length
  await act(() => expect(latest().subscribeToPost()).rejects.toThrow())
  expect(sent).toHaveLength(before)
})

// The room's id is text in the list but a number in the request, and an empty one is sent as null.
test.each([
  [{ type: 'home', roomId: '' }, null],
  [{ type: 'room', roomId: '12' }, 12],
] as const)('%o is marked as read, or the caller hears that it is not', async (list, roomId) => {
  const { tenant, latest, sent } = renderHookWithTenant(() => useMarkAllRead(list))
  await act(() => latest().markAllRead())
  expect(sent).toEqual([{ MarkAllRead: { input: { type: list.type, roomId } } }])
  tenant.reply('MarkAllRead', { error: 'Refused' })
  await act(() => expect(latest().markAllRead()).rejects.toThrow('Refused'))
})
