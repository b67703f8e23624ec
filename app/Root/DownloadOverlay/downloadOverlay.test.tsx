/*
 * Checks first the rule that decides whether a phone's browser is offered the app, as a table of
 * devices and settings, and then the offer itself in one walk through several paths. In the walk,
 * `Page` hands out the history and the modal operations, so that the test can navigate and open a
 * dialog of its own beside the offer.
 */
import { act, screen } from '@testing-library/react'
import { type ModalOperations, useModalContext } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import type { AppHistory } from 'kits/router/history'
import { installNativeShell } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import DownloadOverlay from './DownloadOverlay'
import { mayOfferApp } from './mayOfferApp'

const setDevice = (name: string) => vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(name)

const android = { android_app_link: 'https://play.example/crew' }
/**
 * Links for both systems. With `android` alone an iPhone gets no offer, since there is nothing to
 * send it to.
 */
const everywhere = { ...android, apple_native_link: 'crew://app' }

test.each([
  { device: 'iPhone', mobile_versions: { hide_mobile_overlay: [] }, offered: true },
  { device: 'Android', mobile_versions: { hide_mobile_overlay: ['ios'] }, offered: true },
  { device: 'iPhone', mobile_versions: { hide_mobile_overlay: ['ios'] }, offered: false },
  { device: 'Android', mobile_versions: { hide_mobile_overlay: ['android'] }, offered: false },
  { device: 'Windows', mobile_versions: { hide_mobile_overlay: [] }, offered: false },
  { device: 'iPhone', mobile_versions: {}, offered: false },
  { device: 'iPhone', mobile_versions: undefined, offered: false },
  { device: 'iPhone', mobile_versions: { hide_mobile_overlay: [] }, path: '/new_password', offered: false },
  { device: 'iPhone', mobile_versions: { hide_mobile_overlay: [] }, isInShell: true, offered: false },
  { device: 'iPhone', mobile_versions: { hide_mobile_overlay: [] }, mobile_info: undefined, offered: false },
  { device: 'iPhone', mobile_versions: { hide_mobile_overlay: [] }, mobile_info: android, offered: false },
  { device: 'Android', mobile_versions: { hide_mobile_overlay: [] }, mobile_info: android, offered: true },
])('$device, $mobile_versions, path $path, in the phone app $isInShell: offered $offered', (example) => {
  const { device, mobile_versions, path = '/', isInShell, offered } = example
  // Asks with `in`, because a default value would also replace the `undefined` that one example
  // sets on purpose to have no links at all.
  const mobile_info = 'mobile_info' in example ? example.mobile_info : everywhere
  setDevice(device)
  if (isInShell) installNativeShell()
  expect(mayOfferApp({ mobile_versions, mobile_info }, path)).toBe(offered)
})

let history: AppHistory
let modals: ModalOperations
function Page() {
  history = useHistory()
  modals = useModalContext()
  return null
}
const offer = () => screen.findByText('Open in the app')
const offered = async () => (await offer()).closest('a')!.href
const go = (path: string) => act(async () => history.push(path))

test('the offer makes way for a new password, alone, and never returns once it was closed', async () => {
  // The clock has to go on by itself, as `findByText` looks again at intervals until the offer is
  // there; the test can still skip ahead.
  vi.useFakeTimers({ shouldAdvanceTime: true })
  setDevice('iPhone')
  renderWithTenant(
    <>
      <DownloadOverlay firstLocation={{ pathname: '/posts/7', search: '?tab=2&session_key=s', hash: '' }} />
      <Page />
    </>,
    {
      appSettings: {
        mobile_versions: { hide_mobile_overlay: [] },
        mobile_info: { apple_native_link: 'crew://app' },
      },
    },
  )
  await offer()
  // A second dialog on top shows that the way to `/new_password` closes the offer and not simply
  // whatever is uppermost.
  act(() => modals.openModal(undefined, { title: 'Another dialog' }))
  await go('/new_password')
  expect(screen.queryByText('Open in the app')).toBeNull()
  screen.getByText('Another dialog')

  // `/login` is no place to open in the app, so the link is made from `firstLocation`. Its
  // `session_key` is left out of it, while `tab=2` stays.
  await go('/login')
  expect(await offered()).toBe('crew://app/posts/7?tab=2')
  // The effect of the offer depends on `isOffered` alone, and the link is made when it opens.
  // Going straight from `/login` to the room would keep the old link; the detour turns the offer
  // off and on again.
  await go('/new_password')
  await go('/rooms/5?tab=2#top')
  expect(await offered()).toBe('crew://app/rooms/5?tab=2#top')
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
  // The button to close the offer is absent at first and has come by the time five seconds are
  // over.
  act(() => vi.advanceTimersByTime(5000))
  act(() => screen.getByRole('button', { name: 'Close' }).click())
  await go('/new_password')
  await go('/')
  expect(screen.queryByText('Open in the app')).toBeNull()
})
