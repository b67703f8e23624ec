/*
 * Tests the settings of the phone against a fake native shell: which version is told, how an
 * update runs, fails or restarts the app, and what the two switches store. The helper that opens
 * the tab hands back functions that press the version button, hide the tab and read the requests
 * the shell has recorded. A test then plays the shell's part by calling the callbacks that came
 * with a recorded sync.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { HotUpdateOptions } from 'kits/session-native/nativeShell'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import type { ReactNode } from 'react'
import { installNativeShell, type ShellOptions } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, it, test, vi } from 'vitest'
import { NativeUpdateContextProvider } from '~/mobile/NativeUpdateContext'
import { RouteLeavingGuard } from '~/navigation/RouteLeavingGuard'
import { MobileSettings } from './MobileSettings'

const installed = { appVersion: '1.4.0', label: 'v7' }
const update = { appVersion: '1.4.0', label: 'v8' }

/**
 * The digit matters: until the version is read the button says "Fetching app information...", so
 * finding it also means that the reading is over.
 */
const findButton = () => screen.findByRole('button', { name: /^App version \d/ })

/**
 * The shell is installed before anything is drawn, because the components ask it for version and
 * biometrics as soon as they mount.
 */
async function open(options: ShellOptions = {}, beside?: ReactNode) {
  const { requests } = installNativeShell(options)
  // The provider stays mounted while the tab comes and goes, so an update can outlive the tab that
  // began it. What stands beside the tab stays as well.
  const draw = (isTabOpen: boolean) => (
    <NativeUpdateContextProvider>
      {isTabOpen && <MobileSettings />}
      {beside}
    </NativeUpdateContextProvider>
  )
  const { rerender } = renderWithTenant(draw(true), { appSettings: { biometrics: { enabled: true } } })
  await findButton()
  return {
    press: async () => userEvent.click(await findButton()),
    showTab: (isOpen: boolean) => rerender(draw(isOpen)),
    // Requests are pairs of a service and its options. The options of each sync are kept whole, so
    // that a test can call their onStatus and onError.
    syncs: () => requests.flatMap(([service, options]) => (service === 'sync' ? [options as HotUpdateOptions] : [])),
    restarts: () => requests.filter(([service]) => service === 'restart').length,
  }
}
const isDownloading = () => screen.queryByText(/^Downloading and updating/) !== null
const problem = /^There was a problem with your app update/

// Without an installed release the name comes from the binary and updates count as available; with
// one, only a found update adds the note.
test.each([
  [{}, 'App version 1.0.0 - binary (Updates available)'],
  [{ installed }, 'App version 1.4.0 - (v7)'],
  [{ installed, update }, 'App version 1.4.0 - (v7) (Updates available)'],
])('says which release runs: %j', async (options, name) => {
  const { press, syncs } = await open(options)
  screen.getByRole('button', { name })
  await press()
  // The note in the name decides what a press does: one sync with it, only a message without it.
  if (name.includes('Updates')) await waitFor(() => expect(syncs()).toHaveLength(1))
  else await screen.findByText('An update for the app is not currently available.')
})

test.each<[string, (options: HotUpdateOptions) => void]>([
  ['an error', ({ onStatus }) => onStatus!('error')],
  ['a release that is ignored', ({ onStatus }) => onStatus!('ignored')],
  ['the error callback', ({ onError }) => onError!(new Error('No line'))],
])('an update that ends with %s is told of and can be tried again, wherever the member is', async (_, end) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { press, syncs, showTab } = await open({ installed, update })
  await press()
  await waitFor(() => expect(syncs()).toHaveLength(1))
  act(() => syncs()[0]!.onStatus!('downloading'))
  // A press during the download is answered with a message and starts no second sync, so the count
  // stays at 1 and the download notice stays up.
  await press()
  await screen.findByText('An update for the app is not currently available.')
  expect([syncs().length, isDownloading()]).toEqual([1, true])

  // The failure arrives while the tab is gone, so the notice has to come from outside the tab.
  showTab(false)
  act(() => end(syncs()[0]!))
  await screen.findByText(problem)
  await waitFor(() => expect(isDownloading()).toBe(false))
  showTab(true)
  // A second sync proves that the failed update no longer counts as running.
  await press()
  await waitFor(() => expect(syncs()).toHaveLength(2))
})

it('starts the app anew once all is up to date and what was written has arrived', async () => {
  const { press, syncs, restarts } = await open({ installed, update })
  const deliver = vi.fn(async () => {})
  const endWork = keepUnsavedWork({ deliver })
  await press()
  await waitFor(() => expect(syncs()).toHaveLength(1))
  // Unsaved work has been delivered once when the sync is asked for, and a second time when the
  // restart comes.
  expect(deliver).toHaveBeenCalledTimes(1)
  act(() => syncs()[0]!.onStatus!('upToDate'))
  await waitFor(() => expect(isDownloading()).toBe(false))
  // The restart doesn't coincide with the end of the download notice: at this point there is none
  // yet, and it follows on its own.
  expect(restarts()).toBe(0)
  await waitFor(() => expect(restarts()).toBe(1))
  expect(deliver).toHaveBeenCalledTimes(2)
  endWork()
})

it('asks before an update takes a form along that is not saved', async () => {
  const { press, syncs } = await open({ installed, update }, <RouteLeavingGuard when />)
  await press()
  await screen.findByText(/lose what isn't saved yet/)
  // The guard stands for a form with unsaved input; nothing may reach the shell before the member
  // confirms.
  expect(syncs()).toEqual([])
  await userEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  await waitFor(() => expect(syncs()).toHaveLength(1))
})

test.each([
  ['face', 'Use Face ID', false],
  ['finger', 'Use Touch ID', false],
  ['iris', 'Quick Auth not available', true],
])('a phone that knows its owner by %s: "%s"', async (recognition, name, isDisabled) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('iPhone')
  await open({ recognition })
  const unlock = await screen.findByRole<HTMLInputElement>('switch', { name })
  expect([unlock.disabled, unlock.checked]).toEqual([isDisabled, false])
  if (isDisabled) return
  fireEvent.click(unlock)
  // The store holds the text as JSON, which is why the expected value has quotes of its own.
  expect([unlock.checked, localStorage.getItem('biometricsAuth')]).toEqual([true, '"true"'])
})

it('keeps whether the app updates by itself', async () => {
  await open()
  const auto = screen.getByRole<HTMLInputElement>('switch', { name: 'Auto update' })
  // Nothing is stored yet, so the switch shows its initial "true"; the first click then writes
  // "false".
  expect(auto.checked).toBe(true)
  fireEvent.click(auto)
  expect([auto.checked, localStorage.getItem('autoUpdate')]).toEqual([false, '"false"'])
  fireEvent.click(auto)
  expect(localStorage.getItem('autoUpdate')).toBe('"true"')
})
