import { act } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { afterEach, expect, test, vi } from 'vitest'
import { useNotificationListHasBeenRead } from '~/graphql/hooks/notifications/subscriptions/useNotificationListHasBeenRead'
import { useNotificationListHasNewPost } from '~/graphql/hooks/notifications/subscriptions/useNotificationListHasNewPost'
import {
  useAllPostsReadHomefeedSubscriptions,
  useAllPostsReadRoomSubscriptions,
  usePostPublishedInHomefeedSubscription,
  usePostPublishedInRoomSubscription,
  useRecurringEventsDoneProcessing,
} from '~/graphql/hooks/posts/postsHooksIndex'
import { useUserListSubscription } from '~/graphql/hooks/user/subscriptions/useUserListSubscription'

afterEach(() => vi.useRealTimers())

/** A member who looks at room 12. */
function useFlags() {
  const roomId = '12'
  const flags = [
    usePostPublishedInHomefeedSubscription(),
    usePostPublishedInRoomSubscription({ roomId }),
    useAllPostsReadHomefeedSubscriptions(),
    useAllPostsReadRoomSubscriptions({ roomId }),
    useRecurringEventsDoneProcessing({ folderId: 5 }),
    useNotificationListHasNewPost(),
    useNotificationListHasBeenRead(),
    useUserListSubscription({ roomId }),
  ]
  const raised = flags.flatMap((flag) =>
    Object.entries(flag).flatMap(([name, value]) => (value === true && name !== 'loading' ? name : [])),
  )
  return { raised, reloads: flags.map(({ reloads }) => reloads) }
}

async function start() {
  vi.useFakeTimers()
  const { tenant, latest } = renderHookWithTenant(useFlags)
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
  const tell = (field: string, payload: object, value: unknown = payload) => {
    tenant.events.publish(field, { appId: 7, ...payload }, value)
    return pass(0)
  }
  await pass(0)
  return { latest, pass, tell }
}

test('each kind of news raises its own flag, where it concerns the member and what is shown', async () => {
  const { latest, pass, tell } = await start()
  await tell('postPublishedInRoom', { id: 1, roomId: 3 })
  await tell('allPostsReadHomefeed', { userId: 2, action: 'read_all_posts' })
  await tell('allPostsReadRoom', { userId: 1, roomId: 3, action: 'read_all_loop_posts' })
  await tell('recurringEventsDoneProcessing', { folderId: 6 }, true)
  await tell('notificationListHasNewPost', { userId: 1, action: 'read_inbox_notification' })
  // Without content:
  await tell('postPublishedInHomefeed', { id: null })
  await tell('recurringEventsDoneProcessing', { folderId: 5 }, false)
  await tell('userListUpdated', { roomId: 12 }, null)
  expect(latest().raised).toEqual([])

  await tell('postPublishedInHomefeed', { id: 1, roomId: 3 })
  await tell('postPublishedInRoom', { id: 1, roomId: 12 })
  await tell('allPostsReadHomefeed', { userId: 1, action: 'read_all_posts' })
  await tell('allPostsReadRoom', { userId: 1, roomId: 12, action: 'read_all_loop_posts' })
  await tell('recurringEventsDoneProcessing', { folderId: 5 }, true)
  await tell('notificationListHasNewPost', { userId: 1, action: 'new_inbox_notification' })
  await tell('notificationListHasBeenRead', { userId: 1, action: 'read_inbox_notification' })
  await tell('userListUpdated', { roomId: 12 }, true)
  expect(latest()).toEqual({
    raised: [
      'homefeedHasNewPost',
      'roomHasNewPost',
      'allPostsReadHomefeedRefetch',
      'allPostsReadRoomRefetch',
      'doneProcessing',
      'notificationListHasNewPost',
      'notificationListHasBeenRead',
      'userListHasChanged',
    ],
    reloads: Array(8).fill(1),
  })
  await pass(2000)
  expect(latest()).toEqual({ raised: [], reloads: Array(8).fill(1) })
})

test('a burst asks for one reload at its start and one two seconds after its last event, equal ones included', async () => {
  const { latest, pass, tell } = await start()
  const state = () => [latest().raised.length, latest().reloads[0]]
  await tell('postPublishedInHomefeed', { id: 1, roomId: 3 })
  await pass(1500)
  await tell('postPublishedInHomefeed', { id: 1, roomId: 3 })
  await pass(1999)
  expect(state()).toEqual([1, 1])
  await pass(1)
  expect(state()).toEqual([0, 2])
})
