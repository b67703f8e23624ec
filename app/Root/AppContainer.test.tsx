import { act, fireEvent, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { OnlinePresenceContext } from '~/graphql/hooks/user/OnlinePresenceContext'
import { createUsersActivity } from '~/graphql/hooks/user/onlinePresence/createUsersActivity'
import { AppContainer } from './AppContainer'

test.each([
  // the movement at the start, then one report a minute, or a second
  { status: 'online', reports: 1 + 1 + 3 },
  { status: 'away', reports: 1 + 1 + 180 },
])('a member shown as $status who moves the pointer for three minutes reports $reports times', async (example) => {
  vi.useFakeTimers()
  const usersActivity = createUsersActivity()
  usersActivity.takeReport({ userId: 1, type: example.status, timestamp: Date.now() / 1000 })
  const presence = { usersActivity, registerUser() {}, updateUserActivity() {}, currentUser: { id: 1 } }
  const { sent, unmount } = renderWithTenant(
    <OnlinePresenceContext value={presence}>
      <AppContainer>The rooms</AppContainer>
    </OnlinePresenceContext>,
  )
  const reports = () => sent.filter((operation) => 'NotifyUserIsOnline' in operation).length
  await act(() => vi.advanceTimersByTimeAsync(0))
  for (let moved = 0; moved <= 180_000; moved += 250) {
    fireEvent.pointerMove(screen.getByText('The rooms'))
    await act(() => vi.advanceTimersByTimeAsync(250))
  }
  expect(reports()).toBe(example.reports)

  fireEvent.pointerMove(screen.getByText('The rooms'))
  unmount()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(reports()).toBe(example.reports) // a report still due would come from the next member
})
