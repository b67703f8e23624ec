import { act, fireEvent, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, onTestFinished, test, vi } from 'vitest'
import { OnlinePresenceContext } from '~/graphql/hooks/user/OnlinePresenceContext'
import { createUsersActivity } from '~/graphql/hooks/user/onlinePresence/createUsersActivity'
import { AppContainer } from './AppContainer'

function presenceOf(status: string) {
  const usersActivity = createUsersActivity()
  usersActivity.takeReport({ userId: 1, type: status, timestamp: Date.now() / 1000 })
  return { usersActivity, registerUser() {}, updateUserActivity() {}, currentUser: { id: 1 } }
}

const second = 1000
const minute = 60 * second
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

test.each([
  // the movement at the start, then one report a minute, or a second
  { status: 'online', reports: 1 + 1 + 3 },
  { status: 'away', reports: 1 + 1 + 180 },
])('a member shown as $status who moves the pointer for three minutes reports $reports times', async (example) => {
  vi.useFakeTimers()
  const { sent, unmount } = renderWithTenant(
    <OnlinePresenceContext value={presenceOf(example.status)}>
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

test('keys are reported as well, also those pressed in a dialog', async () => {
  vi.useFakeTimers()
  const { sent } = renderWithTenant(
    <OnlinePresenceContext value={presenceOf('away')}>
      <AppContainer>The rooms</AppContainer>
    </OnlinePresenceContext>,
  )
  const reports = () => sent.filter((operation) => 'NotifyUserIsOnline' in operation).length
  await wait(minute)
  const dialog = document.body.appendChild(document.createElement('textarea'))
  onTestFinished(() => dialog.remove())
  dialog.addEventListener('keydown', (event) => event.stopPropagation())
  fireEvent.keyDown(dialog, { key: 'a' })
  await wait(0)
  expect(reports()).toBe(2)
})
