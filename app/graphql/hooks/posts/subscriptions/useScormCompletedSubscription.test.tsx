/*
 * Follows one mounted hook through a change of callback, a change of post and its unmounting.
 * Events are published for posts by id, and the calls of two mocks show who was told, while
 * `listeners` shows how many subscriptions remain.
 */
import { act } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { useScormCompletedSubscription } from './useScormCompletedSubscription'

test('the end of a course is told to the latest callback of the latest post, while the screen is shown', async () => {
  const { tenant, latest, unmount } = renderHookWithTenant(useScormCompletedSubscription)
  const listeners = () => tenant.events.count('scormCompleted')
  const [first, second] = [vi.fn(), vi.fn()]
  const complete = (postId: number) => act(async () => tenant.events.publish('scormCompleted', { appId: 7, postId }))

  act(() => latest().registerPostId(undefined, first))
  // The call before had no id and must leave nothing behind.
  act(() => latest().registerPostId(1, first))
  await expect.poll(listeners).toBe(1)
  await complete(1)
  await expect.poll(() => first.mock.calls).toEqual([[]])

  act(() => latest().registerPostId(1, second))
  await complete(1)
  await complete(1)
  await expect.poll(() => second.mock.calls).toEqual([[], []])

  act(() => latest().registerPostId(2, second))
  await expect.poll(listeners).toBe(1)
  await complete(1)
  // Only this event adds a call, the third: post 1 was given up when post 2 was registered.
  await complete(2)
  await expect.poll(() => second.mock.calls).toHaveLength(3)
  expect(first).toHaveBeenCalledOnce()
  unmount()
  await expect.poll(listeners).toBe(0)
})
