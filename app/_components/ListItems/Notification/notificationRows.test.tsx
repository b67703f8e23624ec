import { act, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { LocalReadPostContextProvider } from '~/navigation/LocalReadPostContext'
import { SplitPaneContextProvider } from '~/navigation/SplitPane'
import { getTitle, type ListedNotification } from './ListedNotification'
import { NotificationRows } from './NotificationRows'

test.each([
  ['chat', 'x'.repeat(19), 'x'.repeat(19)],
  ['chat', 'x'.repeat(20), `${'x'.repeat(20)}...`],
  ['chat', `${'x'.repeat(19)}🚢 ahoy`, `${'x'.repeat(19)}...`],
  ['chat', null, 'Title'],
  ['like', 'A message', 'Title'],
])('a notification of the kind "%s" with the message "%s" is titled "%s"', (type, message, title) => {
  expect(getTitle({ type, message, title: 'Title' })).toBe(title)
})

const bare: ListedNotification = {
  __typename: 'Notification',
  id: 5,
  title: 'Timetable',
  room: null,
  folder: null,
  user: null,
  type: 'like',
  thumbnailUrl: null,
  read: false,
  reason: 'Ben likes it',
  timestamp: 1,
  message: null,
}
const chat = { ...bare, type: 'chat', message: 'Hello', room: { __typename: 'Room' as const, id: 3, name: 'Deck' } }

test('notifications of one post stand side by side, each with its way, and turn read together, but none that comes later', () => {
  const warn = vi.spyOn(console, 'error')
  const list = (...notifications: ListedNotification[]) => (
    <SplitPaneContextProvider>
      <LocalReadPostContextProvider>
        <NotificationRows notifications={notifications} />
      </LocalReadPostContextProvider>
    </SplitPaneContextProvider>
  )
  const { history, rerender } = renderWithTenant(list(chat, bare, bare))
  const rows = screen.getAllByRole('button')
  expect(rows.map((row) => row.parentElement!.textContent)).toEqual([
    'DeckHelloBen likes it',
    'TimetableBen likes it',
    'TimetableBen likes it',
  ])
  const unread = () => screen.queryAllByRole('img', { name: 'Unread' }).length
  expect(unread()).toBe(3)
  act(() => rows[0]!.click())
  expect(history.location.pathname).toBe('/rooms/3/chat')
  expect(unread()).toBe(0)
  act(() => rows[2]!.click())
  expect(history.location.pathname).toBe('/notifications/posts/5')
  const { key } = history.location
  act(() => rows[2]!.click())
  expect(history.location.key, 'another visit').not.toBe(key)
  act(() => history.goBack())
  expect(history.location.pathname).toBe('/rooms/3/chat')
  rerender(list({ ...bare, timestamp: 2 }, chat, bare, bare))
  expect(unread()).toBe(1)
  expect(warn).not.toHaveBeenCalled() // React reports repeated keys so
})
