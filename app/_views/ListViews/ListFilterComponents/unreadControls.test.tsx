/*
 * Takes the controls of the home feed, a room and the notifications through two stages. With
 * something unread, marking all as read is sent, and its failure is told; with everything read,
 * only the switch shows, and it goes once it is turned off.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { type ReactElement, useState } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { UnreadNotificationsContextProvider } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { NotificationsUnreadControls, UnreadControls } from '.'

type Filter = Parameters<typeof NotificationsUnreadControls>[0]

/**
 * Holds the state that the controls leave to their parent. Its button turns the filter on from
 * outside, since the controls show nothing when all is read and the filter is off.
 */
function Filtered({ of }: { of: (filter: Filter) => ReactElement }) {
  const [showUnread, onUnreadChange] = useState(false)
  return (
    <UnreadNotificationsContextProvider>
      {of({ showUnread, onUnreadChange })}
      <button type="button" onClick={() => onUnreadChange(true)}>
        Filter
      </button>
    </UnreadNotificationsContextProvider>
  )
}

test.each<[string, (filter: Filter) => ReactElement, object]>([
  ['home', (filter) => <UnreadControls {...filter} />, { type: 'home', roomId: null }],
  ['a room', (filter) => <UnreadControls {...filter} roomId="2" />, { type: 'room', roomId: 2 }],
  ['notifications', (filter) => <NotificationsUnreadControls {...filter} />, { type: 'notifications', roomId: null }],
])('%s can be marked as read while something is unread, and the filter taken off later', async (_, of, input) => {
  const tenant = createTenant()
  // Above 99, so the count is a text, which has to pass for unread too.
  tenant.data.unreadCounts[1] = { l2: 120 }
  const { sent, unmount } = renderWithTenant(<Filtered of={of} />, { tenant })
  const markAllRead = await screen.findByRole('button', { name: 'Mark all as read' })
  tenant.reply('MarkAllRead', { error: 'no', times: 1 })
  await userEvent.click(markAllRead)
  await screen.findByText('Nothing was marked as read. Please try again.')
  expect(sent).toContainEqual({ MarkAllRead: { input } })
  unmount()

  tenant.data.unreadCounts[1] = {}
  for (const notification of tenant.data.notifications) notification.read = true
  renderWithTenant(<Filtered of={of} />, { tenant })
  await userEvent.click(screen.getByRole('button', { name: 'Filter' }))
  const filter = await screen.findByRole('switch', { name: 'Unread only' })
  expect(screen.queryByRole('button', { name: 'Mark all as read' })).toBeNull()
  await userEvent.click(filter)
  // Nothing is unread and the filter is off again, so the controls render nothing.
  expect(screen.queryByRole('switch')).toBeNull()
})
