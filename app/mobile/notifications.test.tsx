import { act, renderHook, screen } from '@testing-library/react'
import { AppRouter, createAppRouter } from 'kits/router/AppRouter'
import type { PushMessage } from 'kits/session-native/nativeShell'
import { StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { ToastProvider } from 'kits/toasts/toastIndex'
import { beforeEach, expect, test, vi } from 'vitest'
import { compareVersionNumbers } from './push/compareVersionNumbers'
import { getParameterByName } from './push/getParameterByName'
import { useNativePushNotifications } from './useNativePushNotifications'
import { useNotifyBrowser } from './useNotifyBrowser'

const settings = { app: { vapp_id: 1, app_name: 'Acme' }, theme: defaultTheme, isAuthenticatedVersion: true }

/** Runs a hook in the client's own providers, on the path "/home". */
function renderInClient<Result>(useHook: () => Result) {
  const router = createAppRouter({ inMemory: true, start: '/home' })
  const { result } = renderHook(useHook, {
    wrapper: ({ children }) => (
      <StaticSettingsProvider settings={settings}>
        <ThemeProvider theme={defaultTheme}>
          <AppRouter {...router} getUserConfirmation={() => {}}>
            <ToastProvider>{children}</ToastProvider>
          </AppRouter>
        </ThemeProvider>
      </StaticSettingsProvider>
    ),
  })
  return { hook: result.current, history: router.history }
}

const requests = vi.fn<typeof fetch>()
beforeEach(() => {
  requests.mockReset().mockImplementation(async () => Response.json({}))
  vi.stubGlobal('fetch', requests)
})
const sent = (call: number) => {
  const [address, { method, body } = {}] = requests.mock.calls[call] ?? []
  return [method, new URL(`${address}`).pathname, JSON.parse(`${body}`)]
}

/** A phone whose push service the test speaks through. */
function startPush(version: string) {
  const listeners: Record<string, (value: never) => void> = {}
  const badges: number[] = []
  window.nativeShell = {
    build: { bundleId: 'example.acme', version, debug: true },
    device: { uuid: 'device', platform: 'Android', osVersion: '15', model: 'Q1' },
    push: {
      start: () => ({
        on: (event, listener) => void Object.assign(listeners, { [event]: listener }),
        setBadge: (count) => void badges.push(count),
      }),
    },
  }
  const { hook, history } = renderInClient(useNativePushNotifications)
  hook.initializeNativePushNotifications()
  const receive = (message: PushMessage) => act(() => listeners.notification?.(message as never))
  return { hook, history, badges, receive, listeners }
}

test('the phone registers with its token and signs off again', async () => {
  const { hook, listeners } = startPush('4.1.0')
  listeners.registration?.({ token: 'token' } as never)
  await hook.deregisterDevice()
  const registration = {
    uuid: 'device',
    device_token: 'token',
    platform: 'Android',
    os_version: '15',
    model: 'Q1',
    bundle_id: 'example.acme',
    app_version: '4.1.0',
    debug: 1,
  }
  expect(sent(0)).toEqual(['POST', '/user_devices.json', registration])
  expect(sent(1)).toEqual(['DELETE', '/unregister/1/user_devices/1', { uuid: 'device', method: 'delete' }])
  requests.mockRejectedValue(new TypeError('offline'))
  await expect(hook.deregisterDevice()).rejects.toThrow('offline')
})

test('a push message is a toast in front, unless its route is open, and a tapped one leads to its route', () => {
  const { history, badges, receive } = startPush('4.1.0')
  const message = (content_url: string, foreground: boolean) =>
    receive({ title: 'Ann', message: `To ${content_url}`, count: '3', additionalData: { content_url, foreground } })
  message('/home', true)
  message('/posts/7', true)
  expect(screen.queryByText('To /home')).toBeNull()
  expect(screen.getByText('To /posts/7')).toBeTruthy()
  expect(history.location.pathname).toBe('/home')
  message('/posts/8', false)
  expect(history.location.pathname).toBe('/posts/8')
  receive({ message: 'Nowhere', additionalData: {} })
  expect(history.location.pathname).toBe('/posts/8')
  expect(badges).toEqual([3, 3, 3, 0])
})

test.each(['4.1.0', '2.9.1'])(
  'in version %s, what should be a text and isn’t one counts as missing, and the badge is set',
  (version) => {
    vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Android Mobile')
    const { history, badges, receive } = startPush(version)
    const odd = { en: 'Ahoy' } as unknown as string
    const count = version === '4.1.0' ? 2 : 0
    const additionalData = { content_url: '/rooms/1/chat', id: '/rooms/1/chat', foreground: true }
    receive({ title: 'Ann', message: odd, count: 2, additionalData: { ...additionalData, content_url: '/posts/7' } })
    expect(screen.queryByText('Ann')).toBeNull()
    receive({ message: 'Ahoy', count: 2, additionalData: { content_url: odd, id: odd } })
    receive({ message: 'Ahoy', count: 2, additionalData: { content_url: odd, id: odd, foreground: true } })
    expect([history.location.pathname, screen.queryByText('Ahoy')]).toEqual(['/home', null])
    receive({ title: odd, message: 'Ahoy', additionalData: { ...additionalData, from_user_name: odd, message: odd } })
    expect(screen.getByText('Ahoy')).toBeTruthy()
    receive({ count: 2, additionalData: null as never })
    expect(badges).toEqual([count, count, count, 0, count])
  },
)

/** Whether the member, who is at the first address, is told of news at the second one. */
const news = [
  ['/rooms/12/chat', '/rooms/12-crew/chat', false],
  ['/rooms/12-crew/chat', '/rooms/12/chat', false],
  ['/rooms/12-crew/chat', '/rooms/12-the-crew/chat', false],
  ['/rooms/12-crew/chat', '/rooms/123-crew/chat', true],
  ['/posts/7-tide', '/posts/7-tide?comment=3', true],
] as const

test.each(news)('at %s, news at %s are told: %s', (open, route, isTold) => {
  vi.spyOn(document, 'hasFocus').mockReturnValue(true)
  const { hook, history } = renderInClient(useNotifyBrowser)
  act(() => history.push(open))
  act(() => hook.notifyBrowser({ ...notice, route }))
  expect(!!screen.queryByText('Hello')).toBe(isTold)

  const phone = startPush('4.1.0')
  act(() => phone.history.push(open))
  phone.receive({ message: 'Ahoy', additionalData: { content_url: route, foreground: true } })
  expect(!!screen.queryByText('Ahoy')).toBe(isTold)
})

test('older Android builds get count and route in one address', () => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Android Mobile')
  const { history, badges, receive } = startPush('2.9.1')
  receive({ additionalData: { id: '/posts/9?msgcnt=4' } })
  expect(badges).toEqual([4])
  expect(history.location).toMatchObject({ pathname: '/posts/9', search: '?msgcnt=4' })
})

test.each([
  ['2.9.1', '3.0.0', -1],
  ['10.0.0', '3.0.0', 1],
  ['3.0', '3.0.0', -1],
  ['3.0.0', '3.0', 1],
  ['3.0.0', '3.0.0', 0],
  ['3.0.0b', '3.0.0', Number.NaN],
])('version %s against %s: %s', (a, b, order) => {
  expect(compareVersionNumbers(a, b)).toBe(order)
})

test.each([
  ['/a?x=1&msgcnt=4#b', '4'],
  ['/a?msgcnt=a+b%26', 'a b&'],
  ['/a?msgcnt', ''],
  ['/a?amsgcnt=4', null],
])('the parameter of %s is %j', (address, value) => {
  expect(getParameterByName('msgcnt', address)).toBe(value)
})

const notice = { title: 'Ann', body: '<b>Hello</b><img src=x onerror="window.ran = true">', route: '/posts/7' }

test('a notice is a toast while the page has the focus, unless its route is open or toasts are unwanted', () => {
  vi.spyOn(document, 'hasFocus').mockReturnValue(true)
  const { hook } = renderInClient(useNotifyBrowser)
  act(() => {
    hook.notifyBrowser({ ...notice, title: 'Open', route: '/home' })
    hook.notifyBrowser({ ...notice, title: 'Unwanted', ignoreSnackbar: true })
  })
  expect(screen.queryByText('Hello')).toBeNull()
  act(() => hook.notifyBrowser(notice))
  expect(screen.getByText('Hello')).toBeTruthy()
  expect(window).not.toHaveProperty('ran')
})

class BrowserNotification {
  static last?: BrowserNotification
  static permission = 'granted'
  onclick?: () => void
  close = vi.fn()
  constructor(
    readonly title: string,
    readonly options: NotificationOptions,
  ) {
    BrowserNotification.last = this
  }
}

test('in the background a notice is a notification of the browser, which leads to its route, if that may show any', () => {
  vi.stubGlobal('Notification', BrowserNotification)
  vi.spyOn(document, 'hasFocus').mockReturnValue(false)
  vi.spyOn(window, 'focus').mockReturnValue()
  const { hook, history } = renderInClient(useNotifyBrowser)
  act(() => hook.notifyBrowser(notice))
  const { last } = BrowserNotification
  expect(last).toMatchObject({ title: 'Ann', options: { body: 'Hello' } })
  act(() => last!.onclick?.())
  expect(history.location.pathname).toBe('/posts/7')
  expect(last!.close).toHaveBeenCalled()
  expect(screen.queryByText('Hello')).toBeNull()

  BrowserNotification.permission = 'denied'
  act(() => hook.notifyBrowser({ ...notice, route: '/posts/8' }))
  expect(screen.getByText('Hello')).toBeTruthy()
})
