import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { forgetDeadSession } from 'kits/session-native/deadSession'
import { clearSessionKeys, setCookie } from 'kits/session-native/keyStore'
import { getLinkedDomain, getMainDomain } from 'kits/session-native/mainDomain'
import { operator } from 'kits/session-native/operator'
import { installNativeShell } from 'tests/nativeShell'
import { beforeEach, expect, test, vi } from 'vitest'
import { defaultNeutralPalette } from '../themeIndex'
import { endDeadSession } from './endDeadSession'
import { fetchDocumentAhead } from './fetchDocument'
import type { SettingsContextValue } from './SettingsContext'
import { useSettings } from './SettingsContext'
import { withSettingsProvider } from './SettingsProvider'

const reload = vi.fn()
const assign = vi.fn()
const fetchMock = vi.fn<(address: string, request: { headers: Record<string, string> }) => Promise<Response>>()
const tenant = {
  app_settings: { app_name: 'Harbour', theme_color_a: '#112233', private_message_form_id: '2' },
  language_map: { join: 'Join' },
}
const member = { ...tenant, user_settings: { id: 1 } }

const answer = (body: unknown, status = 200) =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), { status })
/** The client draws at the end of each second. */
async function passSeconds(count: number) {
  for (let second = 0; second < count; second++) await act(() => vi.advanceTimersByTimeAsync(1000))
}
const stubLocation = (change: Partial<Location> = {}) =>
  vi.stubGlobal('location', { ...location, href: document.URL, search: '', reload, assign, ...change })

let value: SettingsContextValue
const Client = withSettingsProvider(function Client() {
  value = useSettings()
  return <h1>{value.settings.app.app_name}</h1>
})

beforeEach(() => {
  vi.resetAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
  vi.stubGlobal('fetch', fetchMock)
  stubLocation()
  localStorage.setItem('main_domain', 'https://harbour.example')
})

test('children get the settings, and keep the old ones until new ones arrive', async () => {
  const english = { language: 'English', code: 'en', region: 'US' }
  fetchMock.mockResolvedValueOnce(answer({ ...tenant, available_languages: [null, english] }))
  render(<Client />, { reactStrictMode: true })
  expect(await screen.findByText('Harbour')).toBeTruthy()
  expect(fetchMock.mock.calls).toEqual([
    [
      'https://harbour.example/app_settings.json',
      expect.objectContaining({ method: 'GET', headers: { vv: '4', 'X-Requested-With': 'XMLHttpRequest' } }),
    ],
  ])
  expect(value.settings).toMatchObject({
    app: { private_message_form_id: 2 },
    theme: { color: { primary: '#112233' } },
    languageMap: { join: 'Join' },
    availableLanguages: [english],
    isAuthenticatedVersion: false,
  })
  expect(window.VEXLO?.appSettings).toEqual(tenant.app_settings)

  const { refetch } = value
  let arrive = (_: Response) => {}
  fetchMock.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
  act(() => void refetch())
  expect(screen.getByText('Harbour')).toBeTruthy()
  arrive(answer({ ...member, app_settings: { app_name: 'Pier' } }))
  expect(await screen.findByText('Pier')).toBeTruthy()
  expect(value.settings.isAuthenticatedVersion).toBe(true)
  expect(value.refetch).toBe(refetch)
})

test.each([
  ['they are taken once', () => {}, ['old']],
  [
    'another member who has signed in meanwhile has them asked for anew',
    () => setCookie('session_key', 'new'),
    ['old', 'new'],
  ],
  ['so has another host', () => localStorage.setItem('main_domain', 'https://pier.example'), ['old', 'old']],
])('of settings that were asked for ahead, %s', async (_, meanwhile, askedWith) => {
  setCookie('session_key', 'old')
  setCookie('shared_key', 'shared')
  fetchMock.mockImplementation(async () => answer(member))
  fetchDocumentAhead()
  meanwhile()
  render(<Client />)
  await screen.findByText('Harbour')
  const keys = () => fetchMock.mock.calls.map(([, { headers }]) => headers['x-vexlo-session-key'])
  expect(keys()).toEqual(askedWith)
  await act(() => value.refetch())
  expect(keys()).toHaveLength(askedWith.length + 1)
})

test('a failed reload leaves the client alone and repeats itself until it succeeds', async () => {
  vi.useFakeTimers()
  setCookie('session_key', 'alive')
  setCookie('shared_key', 'alive')
  fetchMock.mockResolvedValueOnce(answer({}, 500)).mockResolvedValueOnce(answer(member))
  fetchDocumentAhead()
  render(<Client />)
  await passSeconds(2)
  screen.getByText('Harbour') // a single failure at the start shows nothing

  fetchMock.mockImplementation(async () => answer('', 404))
  await act(() => value.refetch())
  await passSeconds(60)
  screen.getByText('Harbour')
  fetchMock.mockClear()
  await act(() => value.refetch()) // as the client does now and then
  await passSeconds(60)
  expect(fetchMock.mock.calls.length).toBeLessThan(7)
  fetchMock.mockImplementation(async () => answer({ ...member, app_settings: { app_name: 'Pier' } }))
  await passSeconds(30)
  screen.getByText('Pier')
  fetchMock.mockClear()
  await passSeconds(60)
  expect(fetchMock).not.toHaveBeenCalled()
})

test('settings that fail after a sign-out still show the sign-in form, but no member who signs in next', async () => {
  vi.useFakeTimers()
  setCookie('session_key', 'alive')
  setCookie('shared_key', 'alive')
  fetchMock.mockResolvedValueOnce(answer(member)).mockImplementation(async () => answer({}, 500))
  render(<Client />)
  await passSeconds(1)
  clearSessionKeys()
  await act(() => value.refetch())
  await passSeconds(5)
  screen.getByText('Harbour')
  expect(value.settings.isAuthenticatedVersion).toBe(false)

  setCookie('session_key', 'next')
  setCookie('shared_key', 'next')
  await act(() => value.refetch())
  screen.getByText('Harbour')
  await passSeconds(1)
  expect(screen.getByRole('alert').textContent).toBe('Loading of app settings has failed.')
})

test.each([
  ['a maintenance page', answer('<!doctype html><title>Back soon</title>'), 30],
  ['no settings', answer({ app_settings: null }), 30],
  ['a server error', answer({}, 500), 30],
  ['no line', undefined, 10],
])(
  '%s leads to the error screen, in view until settings come, and leaves the session alone',
  async (_, failure, longestPause) => {
    vi.useFakeTimers()
    setCookie('session_key', 'alive')
    setCookie('shared_key', 'alive')
    fetchMock.mockImplementation(async () => failure?.clone() ?? Promise.reject(new TypeError('Failed to fetch')))
    render(<Client />)
    await passSeconds(2)
    const message = screen.getByRole('alert')
    expect(message.textContent).toBe('Loading of app settings has failed.')
    await passSeconds(600)
    fetchMock.mockClear()
    await passSeconds(120)
    expect(fetchMock.mock.calls.length).toBeGreaterThanOrEqual(Math.floor(120 / longestPause))
    expect(fetchMock.mock.calls.length).toBeLessThanOrEqual(240 / longestPause + 1)
    expect(screen.getByRole('alert')).toBe(message)
    expect(localStorage.getItem('session_key')).toBe('alive')

    fetchMock.mockImplementation(async () => answer(member))
    await passSeconds(longestPause)
    screen.getByText('Harbour')
  },
)

test('a server that knows no such tenant has answered: it is asked no more', async () => {
  vi.useFakeTimers()
  fetchMock.mockImplementation(async () => answer('', 404))
  render(<Client />)
  await passSeconds(60)
  screen.getByRole('button', { name: 'Reset Cache' })
  expect(fetchMock).toHaveBeenCalledTimes(2)
})

test('the error screen leads to a new page, or to the sign-in, where unsent words wait for their member', async () => {
  fetchMock.mockImplementation(async () => answer({}, 500))
  render(<Client />)
  const reloadButton = await screen.findByRole('button', { name: 'Reload' })
  const login = screen.getByRole('button', { name: 'Login' })
  fetchMock.mockRejectedValue(new TypeError('Failed to fetch'))
  for (const button of [reloadButton, login]) await userEvent.click(button)
  expect(
    [reload, assign].flatMap(({ mock }) => mock.calls),
    'the browser would show its own message',
  ).toEqual([])

  fetchMock.mockImplementation(async () => answer({}, 500))
  await userEvent.click(reloadButton)
  expect(reload).toHaveBeenCalledOnce()
  await userEvent.click(login)
  await waitFor(() => expect(assign).toHaveBeenCalledWith('/logout?ended'))
  await userEvent.click(login) // the browser has asked, and the member has stayed
  expect(assign).toHaveBeenCalledTimes(2)
  forgetDeadSession()
})

test('a press on the error screen that is answered late takes nobody out of the client that has opened meanwhile', async () => {
  vi.useFakeTimers()
  let arrive = (_: Response) => {}
  const late = new Promise<Response>((done) => (arrive = done))
  fetchMock.mockImplementation(async (address) => (address === '/' ? late : answer({}, 500)))
  render(<Client />)
  await passSeconds(2)
  for (const name of ['Reload', 'Login']) screen.getByRole('button', { name }).click()
  fetchMock.mockImplementation(async () => answer(member))
  await passSeconds(30)
  screen.getByText('Harbour')
  arrive(answer(''))
  await passSeconds(1)
  expect([reload, assign].flatMap(({ mock }) => mock.calls)).toEqual([])
})

test('a tab leaves once another one has ended their session, though it may still find the keys in the store', async () => {
  const keys = { session_key: 'shared', shared_key: 'shared' }
  Object.assign(localStorage, keys)
  fetchMock.mockImplementation(async () => answer(member))
  render(<Client />)
  await screen.findByText('Harbour')
  const otherTab = new BroadcastChannel('member-activity')
  otherTab.postMessage('session over')
  await new Promise((done) => setTimeout(done, 20))
  for (const key of Object.keys(keys)) localStorage.removeItem(key)
  await waitFor(() => expect(reload).toHaveBeenCalledOnce())
  otherTab.close()
})

test.each([
  ['unknown', () => fetchMock.mockImplementation(async () => answer('', 404))],
  [
    'out of reach for the phone shell',
    () => {
      installNativeShell()
      fetchMock.mockRejectedValue(new TypeError('Failed to fetch'))
    },
  ],
])('a main domain that is %s can be forgotten, with the keys and the link that name it', async (_, prepare) => {
  prepare()
  setCookie('shared_key', 'x:harbour.example')
  history.replaceState(null, '', '/login?shared_key=x%3Aharbour.example&from=mail')
  stubLocation()
  render(<Client />)
  await userEvent.click(await screen.findByRole('button', { name: 'Reset Cache' }))
  expect(['main_domain', 'shared_key'].map((key) => localStorage.getItem(key))).toEqual([null, null])
  expect(document.URL).toMatch(/\/login\?from=mail$/)
  expect(reload).toHaveBeenCalledOnce()
})

test('in the phone shell links can name no other tenant once a session has ended, however often they end one', () => {
  installNativeShell()
  for (const key of ['old', 'made up']) {
    setCookie('session_key', key)
    void endDeadSession(key)
    expect(getMainDomain()).toBe('')
    expect(['evil.example', 'harbour.example'].map(getLinkedDomain)).toEqual([undefined, 'https://harbour.example'])
  }
})

test.each([
  ['no longer accepted', () => {}, null, 1],
  ['replaced by another tab', () => localStorage.setItem('session_key', 'new'), 'new', 1],
  [
    'replaced by another tab, where this one had none of its own,',
    () => {
      sessionStorage.removeItem('session_key')
      localStorage.setItem('session_key', 'new')
    },
    'new',
    1,
  ],
  ['replaced in this tab', () => setCookie('session_key', 'new'), 'new', 0],
])('a session %s while the settings load', async (_, meanwhile, remaining, reloads) => {
  setCookie('session_key', 'old')
  setCookie('shared_key', 'old')
  fetchMock.mockImplementationOnce(async () => {
    meanwhile()
    return answer({ ...tenant, user_settings: {} })
  })
  render(<Client />)
  // A page that is about to go must not act with the session that comes next.
  if (reloads) await waitFor(() => expect(reload).toHaveBeenCalledOnce())
  else await screen.findByText('Harbour')
  await act(async () => {})
  expect(screen.queryByText('Harbour') === null).toBe(reloads > 0)
  expect(fetchMock.mock.calls[0]?.[1].headers).toMatchObject({ 'x-vexlo-session-key': 'old' })
  expect(localStorage.getItem('session_key')).toBe(remaining)
  expect(reload).toHaveBeenCalledTimes(reloads)
})

test('the operator’s sign-in site and a phone build without a tenant use built-in settings', async () => {
  stubLocation({ host: operator.signInHosts[0] })
  const { unmount } = render(<Client />)
  expect(await screen.findByText('Brevanto')).toBeTruthy()
  expect(value.settings).toMatchObject({ theme: { color: { primary: '#23489b' } }, isAuthenticatedVersion: false })
  expect(value.settings.languageMap?.log_in).toBe('Log In')
  unmount()

  stubLocation()
  localStorage.clear()
  installNativeShell({ bundleId: 'com.halvaneos.hvall' })
  render(<Client />)
  expect(await screen.findByText('Halvane OS')).toBeTruthy()
  expect(value.settings.app.about_us).toContain('<ul>')
  expect(fetchMock).not.toHaveBeenCalled()
})

test('a preview shows other colours until it is dropped, whatever settings arrive', async () => {
  fetchMock.mockImplementation(async () => answer(tenant))
  render(<Client />)
  await screen.findByText('Harbour')
  const preview = () =>
    act(() => value.setPreviewSettings({ primaryColor: '#445566', customNeutralPalette: defaultNeutralPalette }))
  const seen = () => [value.settings.theme.color.primary, value.isPreview, value.revertToggle, value.exitToggle]

  preview()
  expect(seen()).toEqual(['#445566', true, 0, 0])
  act(() => value.revertPreview())
  expect(seen()).toEqual(['#112233', false, 1, 0])
  preview()
  act(() => value.exitPreview())
  expect(seen()).toEqual(['#112233', false, 1, 1])
  preview()
  fetchMock.mockImplementation(async () => answer({ ...tenant, app_settings: { theme_color_a: '#778899' } }))
  await act(() => value.refetch())
  await waitFor(() => expect(value.storedTheme.color.primary).toBe('#778899'))
  expect(seen()).toEqual(['#445566', true, 1, 1])
})
