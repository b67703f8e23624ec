/*
 * Publishes events through a tenant and polls what the mounted hooks make of them. For courses one
 * hook stays mounted while its post and callback are exchanged, and `listeners` counts the
 * subscriptions that the tenant has open, so one left behind would show.
 */
import { act } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { usePostPublishedSubscription } from './usePostPublishedSubscription'
import { useScormCompletedSubscription } from './useScormCompletedSubscription'

test('an edit by others shows in the open post', async () => {
  const { tenant, latest } = renderHookWithTenant(() => {
    usePostPublishedSubscription({ postId: 1 })
    return usePost({ postId: 1 }).data
  })
  await expect.poll(() => latest()?.content?.title).toBe('Winter timetable')
  const post = { ...tenant.data.posts[0]!, appId: 7, room: null, folder: null, form: null, user: null }
  act(() =>
    tenant.events.publish('postPublished', { ...post, content: { ...post.content, title: 'Summer timetable' } }),
  )
  await expect.poll(() => latest()?.content?.title).toBe('Summer timetable')
})

test('the end of a course is told to the latest callback of the latest post, while the screen is shown', async () => {
  const { tenant, latest, unmount } = renderHookWithTenant(useScormCompletedSubscription)
  const listeners = () => tenant.events.count('scormCompleted')
  const [first, second] = [vi.fn(), vi.fn()]
  const complete = (postId: number) => act(async () => tenant.events.publish('scormCompleted', { appId: 7, postId }))

  // Without an id nothing is registered; the listener awaited below belongs to post 1.
  act(() => latest().registerPostId(undefined, first))
  act(() => latest().registerPostId(1, first))
  await expect.poll(listeners).toBe(1)
  await complete(1)
  await expect.poll(() => first.mock.calls).toEqual([[]])

  // The same post with another callback: both events that follow go to `second`.
  act(() => latest().registerPostId(1, second))
  await complete(1)
  await complete(1)
  await expect.poll(() => second.mock.calls).toEqual([[], []])

  // Another post takes the place of the first, so the count of listeners comes back to one.
  act(() => latest().registerPostId(2, second))
  await expect.poll(listeners).toBe(1)
  await complete(1)
  await complete(2)
  // Two calls from before and one for post 2; had post 1 still been heard, there would be four.
  await expect.poll(() => second.mock.calls).toHaveLength(3)
  expect(first).toHaveBeenCalledOnce()
  unmount()
  await expect.poll(listeners).toBe(0)
})
