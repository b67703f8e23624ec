/*
 * Drives `AppContainer` by a fake clock and fired events, and checks two things: how often
 * activity is reported, counted as `NotifyUserIsOnline` operations in `sent`, and what becomes of
 * a member who does nothing for half an hour. In the second part `draw` sets up the page, `wait`
 * lets time pass with its timers, and `sleep` moves the clock alone, as when a laptop is closed.
 * The throttled reporters belong to their module, so the tests share them, and unmounting has to
 * cancel what they still hold.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { useModalContext } from 'kits/editor/modals/modalIndex'
import * as reload from 'kits/session-native/reload'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { installNativeShell } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { describe, expect, onTestFinished, test, vi } from 'vitest'
import { OnlinePresenceContext } from '~/graphql/hooks/user/OnlinePresenceContext'
import { createUsersActivity } from '~/graphql/hooks/user/onlinePresence/createUsersActivity'
import { AppContainer } from './AppContainer'

/**
 * The timestamp is in seconds, hence the division, and comes from the clock as it stands, so the
 * fake timers have to be installed before this is called. User 1 is both the one reported and the
 * current one, which makes `status` the member's own.
 */
function presenceOf(status: string) {
  const usersActivity = createUsersActivity()
  usersActivity.takeReport({ userId: 1, type: status, timestamp: Date.now() / 1000 })
  return { usersActivity, registerUser() {}, updateUserActivity() {}, currentUser: { id: 1 } }
}

const second = 1000
const minute = 60 * second
/**
 * `act` lets React apply what the timers change before the next expectation. `wait(0)` does so for
 * work that is already due.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

// Three minutes hold 3 spans of 60 s for the long throttle and 180 of 1 s for the short one.
// Before them come the report of the mount and that of the first movement, which a throttle lets
// through at once: 5 and 182 in all.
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
  // The 721 movements run from 0 to 180,000 ms, so the last falls on the end of the third minute.
  // The 250 ms between them are shorter than either throttle, so the throttle sets the count, not
  // the mouse.
  for (let moved = 0; moved <= 180_000; moved += 250) {
    fireEvent.pointerMove(screen.getByText('The rooms'))
    await act(() => vi.advanceTimersByTimeAsync(250))
  }
  expect(reports()).toBe(example.reports)

  // Comes 250 ms after the last movement, inside both throttles, and so leaves a report pending
  // that the unmount has to drop.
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
  // Stands outside the container and stops its own key events, so a listener on the container, or
  // one on the window in the bubbling phase, would miss the key. The 2 reports are that of the
  // mount and that of the key.
  const dialog = document.body.appendChild(document.createElement('textarea'))
  onTestFinished(() => dialog.remove())
  dialog.addEventListener('keydown', (event) => event.stopPropagation())
  fireEvent.keyDown(dialog, { key: 'a' })
  await wait(0)
  expect(reports()).toBe(2)
})

/**
 * Set at each drawing of `Rooms`, so that a test can close the top dialog without pressing
 * anything in it.
 */
let closeTopModal = () => {}
function Rooms() {
  closeTopModal = useModalContext().closeModal
  return 'The rooms'
}

describe('a member who has left', () => {
  const draw = async () => {
    vi.useFakeTimers()
    const deliver = vi.fn(async () => {})
    // Stands for work not yet saved: the calls of `deliver` tell whether the sign-out has handed
    // it in. It is withdrawn when the test ends, so that the next one starts without it.
    onTestFinished(keepUnsavedWork({ deliver }))
    const { history } = renderWithTenant(
      <OnlinePresenceContext value={presenceOf('online')}>
        <AppContainer>
          <Rooms />
        </AppContainer>
      </OnlinePresenceContext>,
      { appSettings: { auto_logout: true } },
    )
    await wait(200)
    await vi.dynamicImportSettled() // the question's code, which comes once the page has nothing else to do
    return { path: () => history.location.pathname + history.location.search, deliver }
  }
  /** The clock goes on, and no timer runs. */
  const sleep = (ms: number) => vi.setSystemTime(Date.now() + ms)
  const question = () => screen.queryByRole('dialog')
  const dismiss = () => screen.queryByRole('button', { name: 'Stay signed in' })
  // `fireEvent.click` alone sends no `pointerdown`, which a real press does.
  const press = (element: Element) => {
    fireEvent.pointerDown(element)
    fireEvent.click(element)
  }
  const pressEscape = () => fireEvent.keyDown(question()!, { key: 'Escape' })

  test('is signed out unasked by whoever wakes the laptop later', async () => {
    const { path, deliver } = await draw()
    // Ten hours are far beyond the limit of 30 minutes, so the first movement finds the time
    // already up: there is no button to stay, and Escape changes nothing.
    sleep(10 * 60 * minute)
    fireEvent.pointerMove(document.body)
    await wait(0)
    expect([question()?.textContent, dismiss()]).toEqual([expect.stringContaining('Signing out'), null])
    pressEscape()
    fireEvent.pointerMove(document.body)
    expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
    await wait(2 * second)
    expect([path(), deliver.mock.calls.length]).toEqual(['/logout?ended', 1])
  })

  test('has what is left of the minute', async () => {
    const { path } = await draw()
    // The question fills the last of the 30 minutes, so 29:20 without use leaves 60 - 20 = 40
    // seconds.
    sleep(29 * minute + 20 * second)
    fireEvent.pointerMove(document.body)
    await wait(0)
    expect(screen.getByRole('timer').textContent).toMatch(/^40 /)
    await wait(10 * second)
    press(dismiss()!)
    await wait(2 * minute)
    expect([question(), path()]).toEqual([null, '/'])
    // The answer has begun a new count: 2 + 27 minutes after it the question is back with its full
    // 60 seconds, and one more minute ends the session.
    await wait(27 * minute)
    expect(screen.getByRole('timer').textContent).toMatch(/^60 /)
    await wait(minute)
    expect(screen.queryByRole('button', { name: 'Close' }), 'as for whoever comes later').toBeNull()
    await wait(2 * second)
    expect(path()).toBe('/logout?ended')
  })

  test.each([
    ['the button that dismisses it', () => press(dismiss()!)],
    ['its close button', () => press(screen.getByRole('button', { name: 'Close' }))],
    ['Escape', pressEscape],
    ['"Sign out", which would ask about unsaved words', () => press(screen.getByRole('button', { name: 'Sign out' }))],
  ])('cannot be stood in for by %s when the laptop has slept with the question open', async (_, answer) => {
    const { path } = await draw()
    // The question is open with 50 seconds left. After the sleep the clock stands at 34:10, past
    // the end, though no timer has run; so an answer has to be measured by the clock.
    await wait(29 * minute + 10 * second)
    fireEvent.pointerMove(document.body) // which is no answer
    sleep(5 * minute)
    answer()
    await wait(second)
    await wait(2 * second)
    expect(path()).toBe('/logout?ended')
  })

  test('goes on where they are at work in another tab, of which the news come late', async () => {
    const { path } = await draw()
    await wait(30 * minute)
    expect(question()?.textContent).toContain('Signing out')
    // Browsers send `storage` events to other documents, not to the one that writes, so this
    // change comes unannounced and has to be found by reading. The later of the two times is a
    // minute ago, well within the limit.
    localStorage.setItem('client-use', `${Date.now() - 40 * minute} ${Date.now() - minute}`)
    await wait(5 * second)
    expect([question(), path()]).toEqual([null, '/'])
  })

  test.each([
    ['by a new page', true, '/'],
    ['here, where no new page would come,', false, '/logout?ended'],
  ])('is signed out %s if something else has closed the question', async (_, isReachable, end) => {
    // No page is really loaded, so the path stays `/` where the new page is said to come, and the
    // call itself is what counts.
    const loadAnew = vi.spyOn(reload, 'reloadIfReachable').mockResolvedValue(isReachable)
    const { path } = await draw()
    await wait(29 * minute + second)
    act(closeTopModal)
    // This leads to 29:51, still before the end, so nothing may happen yet. The next two minutes
    // go past it.
    await wait(50 * second)
    expect([question(), loadAnew.mock.calls.length]).toEqual([null, 0])
    await wait(2 * minute)
    expect([path(), loadAnew.mock.calls.length]).toEqual([end, 1])
  })

  test('is asked by the phone shell once they are back', async () => {
    // In the shell the same ten hours lead to a question with its full 60 seconds, not to a
    // sign-out.
    installNativeShell()
    const { path } = await draw()
    sleep(10 * 60 * minute)
    fireEvent.pointerMove(document.body)
    await wait(0)
    expect(screen.getByRole('timer').textContent).toMatch(/^60 /)
    press(dismiss()!)
    await wait(5 * minute)
    expect([question(), path()]).toEqual([null, '/'])
  })
})
