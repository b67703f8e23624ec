import { act, screen, waitFor } from '@testing-library/react'
import { useModalContext } from 'kits/editor/modals/modalIndex'
import { Profiler, useEffect } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { announceReturn } from '~/graphql/client/websocket/transports'
import { useNotifyUserIsOnline } from '../mutations/useNotifyUserIsOnline'
import { useUpdateUserActivity } from '../mutations/useUpdateUserActivity'
import { OnlinePresenceContextProvider, useOnlinePresence } from '../OnlinePresenceContext'
import { createUsersActivity } from './createUsersActivity'

const now = 1_750_000_000
const report = (userId: number, type: string, age = 0) => ({ userId, type, timestamp: now - age })

test.each([
  ['busy', 299.9, 'busy'],
  ['busy', 300, 'busy'],
  ['busy', 300.5, 'away'],
  ['offline', 600, 'away'],
  ['online', 1800, 'away'],
  ['online', 1800.5, 'offline'],
])('somebody who was %s %d s ago is shown as that at first, then as %s', (type, age, status) => {
  vi.useFakeTimers({ now: now * 1000 })
  const presence = createUsersActivity()
  presence.takeReport(report(1, type, age))
  expect(presence.get(1)).toMatchObject({ id: 1, status: type })
  presence.showByAge()
  expect(presence.get(1)).toMatchObject({ id: 1, status, lastActivityTimestamp: now - age })
})

test('a list loaded anew tells who has left, and takes back no newer report', () => {
  vi.useFakeTimers({ now: (now - 60) * 1000 })
  const presence = createUsersActivity()
  const statuses = () => [1, 2, 3, 4, 5].map((id) => presence.get(id)?.status)
  presence.takeList([report(1, 'online', 80), report(2, 'online', 80)], 0)
  presence.takeReport(report(3, 'online', 70))
  presence.takeReport(report(4, 'online', 70))
  presence.showByAge()
  expect(statuses()).toEqual(['online', 'online', 'online', 'online', undefined])

  vi.setSystemTime(now * 1000)
  const askedAt = Date.now()
  presence.takeReport(report(1, 'busy'))
  presence.takeReport(report(5, 'online'))
  presence.takeList([report(1, 'online', 60), report(4, 'offline', 70)], askedAt)
  presence.showByAge()
  expect(statuses()).toEqual(['busy', undefined, undefined, 'offline', 'online'])
})

const drawn = vi.fn()
function Status({ userId }: { userId?: number }) {
  const { register, userActivity } = useOnlinePresence(userId)
  useEffect(register)
  return (
    <Profiler id={`${userId}`} onRender={drawn}>
      <li>{userActivity.status}</li>
    </Profiler>
  )
}
const statuses = () => screen.getAllByRole('listitem').map(({ textContent }) => textContent)

const options = { removeIdle: true }
let updateUserActivity: ReturnType<typeof useUpdateUserActivity>['updateUserActivity']
let openModal: ReturnType<typeof useModalContext>['openModal']
function Frame() {
  updateUserActivity = useUpdateUserActivity().updateUserActivity
  openModal = useModalContext().openModal
  return null
}
const followed = (...userIds: (number | undefined)[]) => (
  <OnlinePresenceContextProvider options={options}>
    <Frame />
    {userIds.map((userId, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the same members stand here more than once
      <Status key={place} userId={userId} />
    ))}
  </OnlinePresenceContextProvider>
)

test('a member is followed once for all who show them, redraws these alone, and nobody after the end', async () => {
  const { tenant, sent, unmount } = renderWithTenant(followed(2, 2, 2, 3, 9))
  await waitFor(() => expect(statuses()).toEqual(['online', 'online', 'online', 'busy', 'offline']))
  const subscriptions = sent.filter((operation) => 'UserOnlineNotification' in operation)
  expect(subscriptions).toEqual([2, 3, 9].map((userId) => ({ UserOnlineNotification: { appId: 7, userId } })))

  drawn.mockClear()
  const timestamp = Math.floor(Date.now() / 1000)
  tenant.events.publish('userOnlineNotification', { appId: 7, userId: 9, type: 'video_call', timestamp })
  await waitFor(() => expect(statuses()).toEqual(['online', 'online', 'online', 'busy', 'video_call']))
  expect(drawn.mock.calls.map(([id]) => id)).toEqual(['9'])

  unmount()
  await waitFor(() => expect(tenant.events.count('userOnlineNotification')).toBe(0))
})

test('whoever left during an outage is offline after it', async () => {
  const { tenant } = renderWithTenant(followed(2, 9))
  await waitFor(() => expect(tenant.events.count('userOnlineNotification')).toBe(2))
  const timestamp = Math.floor(Date.now() / 1000)
  tenant.events.publish('userOnlineNotification', { appId: 7, userId: 9, type: 'online', timestamp })
  await waitFor(() => expect(statuses()).toEqual(['online', 'online']))
  announceReturn()
  await waitFor(() => expect(statuses()).toEqual(['online', 'offline']))
})

test.each([
  [true, 'away', 'away'],
  [false, 'online', 'offline_mobile'],
])(
  'with `removeIdle` %s, somebody silent for 15 minutes is %s, and nobody is around during an outage',
  async (removeIdle, silent, later) => {
    vi.useFakeTimers({ shouldAdvanceTime: true })
    renderWithTenant(
      <OnlinePresenceContextProvider options={{ removeIdle }}>
        <Status userId={5} />
        <Status userId={6} />
      </OnlinePresenceContextProvider>,
    )
    await waitFor(() => expect(statuses()).toEqual([silent, 'offline_mobile']))
    act(() => void window.dispatchEvent(new Event('offline')))
    await act(() => vi.advanceTimersByTimeAsync(20_000))
    // hidden from readers by the notice
    expect([...document.querySelectorAll('li')].map(({ textContent }) => textContent)).toEqual(['offline', 'offline'])
    act(() => void window.dispatchEvent(new Event('online')))
    await act(() => vi.advanceTimersByTimeAsync(300_000))
    await waitFor(() => expect(statuses()).toEqual([silent, later]))
  },
)

test('the own status shows before the server has heard of it, also at the end of a call', async () => {
  const tenant = createTenant()
  const { sent } = renderWithTenant(followed(undefined), { tenant })
  await waitFor(() => expect(tenant.events.count('userOnlineNotification')).toBe(1))
  tenant.reply('UpdateUserActivity', { error: 'Refused' })
  for (const [action, status] of [
    ['busy', 'busy'],
    ['end_video_call', 'online'],
  ] as const) {
    act(() => void updateUserActivity({ action, meta: { roomId: 1 } }).catch(() => {}))
    expect(statuses()).toEqual([status])
    expect(sent.at(-1)).toEqual({
      UpdateUserActivity: { appId: 7, userId: 1, input: { action, meta: { roomId: 1 } } },
    })
  }
})

test('reports that wait for the server are one report', async () => {
  const { tenant, sent, latest } = renderHookWithTenant(useNotifyUserIsOnline)
  tenant.reply('NotifyUserIsOnline', { delay: 50, error: 'Refused', times: 1 })
  const report = (times: number) =>
    act(() => Promise.allSettled(Array.from({ length: times }, () => latest().notifyUserIsOnline())))
  await report(3)
  await report(1)
  expect(sent.filter((operation) => 'NotifyUserIsOnline' in operation)).toHaveLength(2)
})

test('the offline notice comes and goes above another modal, and nobody is available meanwhile', async () => {
  renderWithTenant(followed(2))
  await waitFor(() => expect(statuses()).toEqual(['online']))
  act(() => void openModal(undefined, {}, {}, () => <p>A letter half written</p>))
  await screen.findByText('A letter half written')

  const notice = 'Sorry an internet connection is required to use this application.'
  act(() => void window.dispatchEvent(new Event('offline')))
  await screen.findByText(notice)
  screen.getByText('You have no internet connection')
  expect(document.querySelector('li')!.textContent).toBe('offline')

  act(() => void openModal(undefined, {}, {}, () => <p>A late answer</p>))
  act(() => void window.dispatchEvent(new Event('online')))
  await waitFor(() => expect(screen.queryByText(notice)).toBeNull())
  screen.getByText('You are back online.')
  screen.getByText('A letter half written')
  screen.getByText('A late answer')
  expect(document.querySelector('li')!.textContent).toBe('online')
})
