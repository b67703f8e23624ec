/*
 * Renders the notification list of a simulated tenant to check two things: notices with the same
 * post id must not be merged into one, and a second page must be added behind the first.
 */
import { act, screen, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useNotificationList } from './query/useNotificationList'
import { useNotificationListHasNewPost } from './subscriptions/notificationSubscriptionHooksIndex'

/**
 * Holds what the hook returned at the latest render, so that the test can call `fetchMore` and
 * read the flags.
 */
let list: ReturnType<typeof useNotificationList>
function List({ showUnread = false }) {
  list = useNotificationList({ type: 'priority', showUnread })
  const { notificationListHasNewPost } = useNotificationListHasNewPost()
  return (
    <ul title={String(notificationListHasNewPost)}>
      {list.notificationList?.map(({ id, reason }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two notices may be about one post
        <li key={place}>
          {id}: {reason}
        </li>
      ))}
    </ul>
  )
}

test('two notices about one post keep their own words, and pages join', async () => {
  const tenant = createTenant()
  const { notifications } = tenant.data
  const last = notifications.findLast(({ memberId }) => memberId === 1)!
  // A copy with the same id and another reason goes in second place. If the cache kept notices by
  // id, both rows would show the same words.
  notifications.splice(1, 0, { ...notifications[0]!, reason: 'likes your post' })
  renderWithTenant(<List />, { tenant })
  const rows = () => screen.queryAllByRole('listitem').map(({ textContent }) => textContent)
  // 30 is the page size, so the tenant's other notices are still to come.
  await waitFor(() => expect(rows()).toHaveLength(30))
  expect(rows().slice(0, 2)).toEqual(['100: mentioned you', '100: likes your post'])

  expect([list.hasMore, list.hasUnread]).toEqual([true, true])
  await act(() => list.fetchMore())
  await waitFor(() => expect(rows().at(-1)).toBe(`${last.id}: ${last.reason}`))
  expect(rows().slice(0, 2)).toEqual(['100: mentioned you', '100: likes your post'])
  // The second page was the last, yet unread notices remain: the two flags are independent.
  expect([list.hasMore, list.hasUnread]).toEqual([false, true])
})
