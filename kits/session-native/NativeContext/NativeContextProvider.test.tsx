import { render, waitFor } from '@testing-library/react'
import { AppRouter, createAppRouter } from 'kits/router/AppRouter'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { installNativeShell, type ShellOptions } from 'tests/nativeShell'
import { expect, it, vi } from 'vitest'
import { deleteCookies, setCookie } from '../keyStore'
import type { DeviceFile } from '../nativeShell'
import { NativeContextProvider } from './NativeContextProvider'
import { saveAndOpenFile } from './saveAndOpenFile'
import { updateNativeStatusBar } from './statusBar'

const stubReload = () => {
  const reload = vi.fn()
  vi.stubGlobal('location', { hostname: 'localhost', protocol: 'http:', reload })
  return reload
}

/** Starts the client's frame in a phone shell, which then reports that it is ready. */
function start(options: ShellOptions) {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const shell = installNativeShell({ bundleId: 'a.b.c', ...options })
  const { router, history } = createAppRouter({ inMemory: true })
  const { unmount } = render(
    <ThemeProvider theme={defaultTheme}>
      <AppRouter router={router} history={history} getUserConfirmation={() => {}}>
        <NativeContextProvider>content</NativeContextProvider>
      </AppRouter>
    </ThemeProvider>,
  )
  document.dispatchEvent(new Event('deviceready'))
  return { ...shell, history, unmount }
}
const did = (requests: unknown[][], service: string) => requests.some(([name]) => name === service)

it('opens an early link once, and goes back by the back button', async () => {
  setCookie('session_key', 's')
  setCookie('shared_key', 'k')
  sessionStorage.setItem('urlFromHandleOpenUrl', 'abc:///rooms/5')
  const keys = { session_key: 's', shared_key: 'k' }
  const first = start({ keys })
  await waitFor(() => expect(first.history.location.pathname).toBe('/rooms/5'))
  expect(did(first.requests, 'hideSplash') && did(first.requests, 'notifyReady')).toBe(true)
  document.dispatchEvent(new Event('backbutton'))
  await waitFor(() => expect(first.history.location.pathname).toBe('/'))
  first.unmount()

  const next = start({ keys })
  await waitFor(() => expect(did(next.requests, 'notifyReady')).toBe(true))
  await new Promise((done) => setTimeout(done, 30))
  expect(next.history.location.pathname).toBe('/')
})

it('leaves an early link for the next start when the lost session comes back first', async () => {
  const reload = stubReload()
  sessionStorage.setItem('urlFromHandleOpenUrl', 'abc:///rooms/5')
  start({ keys: { session_key: 's', shared_key: 'k' }, delay: 2 })
  // the sign-in screen, which is there meanwhile, tidies up
  const tidying = setInterval(() => deleteCookies(['tmp-info_message']), 1)
  await waitFor(() => expect(reload).toHaveBeenCalledOnce())
  clearInterval(tidying)
  expect(localStorage.getItem('main_domain')).toBe('https://c.b.a')
  expect(sessionStorage.getItem('urlFromHandleOpenUrl')).toBe('abc:///rooms/5')
})

it.each([
  ['Mozilla/5.0 (Linux; Android 14; Pixel) Mobile', true],
  ['Mozilla/5.0 (Linux; Android 14; Tab)', false],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_0) Mobile', false],
])('holds only Android phones upright: %s', async (userAgent, isLocked) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent)
  const { requests } = start({})
  await waitFor(() => expect(did(requests, 'notifyReady')).toBe(true))
  expect(did(requests, 'lock')).toBe(isLocked)
})

it.each([
  ['#FFFFFF', 'default', '#ffffff'],
  ['#23489B', 'light', '#23489b'],
  ['rgba(0, 0, 0, 0.5)', 'light', '#000000'],
  ['tomato', undefined, undefined],
])('colours the status bar with %s', (color, content, background) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { requests } = installNativeShell()
  updateNativeStatusBar({ color })
  expect(requests.slice(0, 2)).toEqual([
    ['overlayWebView', true],
    ['overlayWebView', false],
  ])
  expect(requests.slice(2)).toEqual(
    content
      ? [
          ['setContent', content],
          ['setBackground', background],
        ]
      : [],
  )
})

it.each([
  ['../../Library/keys.db', 'keys.db'],
  ['C:\\notes.txt', 'notes.txt'],
  ['folder/..', 'file'],
])('saves %s beside the other files as %s', async (fileName, saved) => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const { shell } = installNativeShell()
  const file: DeviceFile = { localAddress: 'local', nativeAddress: 'native', write: vi.fn(async () => {}) }
  const getFile = vi.fn(async () => file)
  shell.files = { openFileSystem: async () => ({ getFile }) }
  shell.fileOpener = { open: vi.fn(async () => {}) }
  await saveAndOpenFile({ fileData: new Blob(['text']), fileName, fileType: 'text/plain' })
  expect(getFile).toHaveBeenCalledWith(saved)
  expect(shell.fileOpener.open).toHaveBeenCalledWith('native', 'text/plain')
})
