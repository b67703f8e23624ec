/*
 * Runs the sign-in hook against a listening tenant server, with prepared answers for the lookup of
 * the sign-in server and for the login request. A component without output hands the hook's latest
 * result to the tests, which compare it with the stored keys and with the requests that the server
 * received. The cases go from failures and forms left early to password sign-ins, redirects, and
 * the two ways through the phone shell.
 */
import { act, waitFor } from '@testing-library/react'
import { getCookie, setCookie } from 'kits/session-native/keyStore'
import { legacyGlobal } from 'kits/session-native/legacyGlobal'
import { listen } from 'tenant/src/listen'
import { installNativeShell } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { LoginContextProvider } from '../LoginContext'
import { useLoginWithAuthTypeCheck } from './useLoginWithAuthTypeCheck'

let server: Awaited<ReturnType<typeof listen>>
beforeAll(async () => {
  server = await listen('')
})
afterAll(() => server.stop())

const LOOKUP = 'GET /auth_servers/1/login.json'
const REPORT = 'PUT /failedSSOlogin/1/track.json'
const ofType = (type: string, settings = {}) => ({ body: { auth_servers: [{ type, settings }] }, times: 1 })
/**
 * A key that isn't stored reads as false, so `[false, false]` stands for nobody signed in.
 */
const keys = () => [getCookie('session_key'), getCookie('shared_key')]

let screen: ReturnType<typeof useLoginWithAuthTypeCheck>
function Screen() {
  // Assigned anew on every render: read `screen.error` and the like after the action, as a value
  // taken out earlier stays that of the older render.
  screen = useLoginWithAuthTypeCheck()
  return null
}
const signIn = (credentials: Parameters<typeof screen.loginWithAuthTypeCheck>[0]) =>
  act(() => screen.loginWithAuthTypeCheck(credentials))
const show = () => {
  const { tenant } = server
  const { unmount } = renderWithTenant(
    <LoginContextProvider>
      <Screen />
    </LoginContextProvider>,
    { tenant },
  )
  return unmount
}

beforeEach(() => {
  localStorage.setItem('main_domain', server.url)
  // One server and its list serve all the tests here. Without emptying it, counts such as
  // `toHaveLength(1)` would include requests of earlier tests.
  server.tenant.requests.length = 0
})

it.each([
  ['the server says why', 'POST /login.json', { body: { params: { error_msg: 'Locked' } } }, 'Older', 'Locked'],
  [
    'only half of a session comes',
    'POST /login.json',
    { body: { auth_info: { session_key: 's' } } },
    'Sent back',
    'Sent back',
  ],
  ['the server fails', 'POST /login.json', { status: 500 }, '', 'the phrase'],
  ['nobody knows the sign-in server', LOOKUP, { status: 500 }, '', 'the phrase'],
])('tells the member and the server of a failure when %s', async (_, name, reply, stored, text) => {
  const { tenant } = server
  tenant.data.languageMap.login_error_message = 'the phrase'
  show()
  // Set after the form is shown, because the hook deletes this cookie when it mounts. The server's
  // own text goes first: 'Locked' beats 'Older', while half a session brings no text, so 'Sent
  // back' is told.
  if (stored) setCookie('tmp-info_message', stored)
  tenant.reply(name, { ...reply, times: 1 })
  const result = await signIn({ username: 'ada', password: 'ada' })

  expect(result).toEqual({ success: false, error: new Error(text) })
  expect(screen).toMatchObject({ loading: false, error: result.error, response: result })
  expect(keys()).toEqual([false, false])
  expect(getCookie('tmp-info_message')).toBe(false)
  const ofLookup = { error: 'HttpError: Request failed with status code 500', username: 'ada' }
  // A failed lookup is reported twice, once with the user name and once as the failed sign-in, and
  // no password is posted after it. The two reports may arrive in either order.
  const reports = [...(name === LOOKUP ? [ofLookup] : []), { error: `Error: ${text}` }]
  await waitFor(() => expect(tenant.received(REPORT)).toHaveLength(reports.length))
  expect(tenant.received(REPORT).map(({ body }) => body)).toEqual(
    expect.arrayContaining(reports.map((params) => ({ params }))),
  )
  expect(tenant.received('POST /login.json')).toHaveLength(name === LOOKUP ? 0 : 1)
})

it.each([LOOKUP, 'POST /login.json'])('blames no password when %s stays without an answer', async (name) => {
  show()
  server.tenant.reply(name, { drop: true, times: 1 })
  const { error } = await signIn({ username: 'ada', password: 'ada' })
  expect(error?.message).toMatch(/^The server can’t be reached/)
})

it('shows why the pages of a single sign-on sent the member back, once', () => {
  document.cookie = 'tmp-info_message=No%20access; path=/'
  const leave = show()
  // The cookie is read for the first state and deleted by an effect right after. So the first form
  // shows the message, and the second one, mounted below, starts with null.
  expect(screen.error).toEqual(new Error('No access'))
  expect(getCookie('tmp-info_message')).toBe(false)
  leave()
  show()
  expect(screen.error).toBeNull()
})

it.each([LOOKUP, 'POST /login.json'])('signs nobody in who has left the form during %s', async (name) => {
  const leave = show()
  server.tenant.reply(name, { delay: 400, times: 1 })
  // Called without `act` and not awaited yet: the form has to go while the request is still open.
  // The delay leaves time for that, and the two names reach the two checks in the hook, one after
  // the lookup and one after the login answer.
  const end = screen.loginWithAuthTypeCheck({ username: 'ada', password: 'ada' })
  await waitFor(() => expect(server.tenant.received(name)).toHaveLength(1))
  leave()
  expect(await end).toEqual({ success: false })
  expect(keys()).toEqual([false, false])
})

// The last column is the address to go to; undefined means that the password is posted instead.
// The name `b&n` has to arrive as `b%26n`, or the `&` would begin another parameter, and the typed
// password must not show up in the address.
it.each([
  ['ldap', { username: 'ben', password: 'ben' }, undefined],
  ['googleoauth2', { username: 'b&n', password: 'secret' }, '/login?method=POST&username=b%26n'],
  ['offsite', { singleButtonSignOn: 1 as const }, '/login?method=POST&singleButtonSignOn=1'],
])('signs on at a server of type %s in its own way', async (type, credentials, path) => {
  const assign = vi.fn()
  // A copy of the location with a spy for `assign`, so the page stays where it is and the address
  // can be compared.
  vi.stubGlobal('location', { ...location, href: location.href, assign })
  show()
  setCookie('original_session_key', 'of an administrator in another tab')
  server.tenant.reply(LOOKUP, ofType(type))
  const { success } = await signIn(credentials)
  expect(success).toBe(!path)
  expect(getCookie('original_session_key')).toBe(false)
  expect(screen.wait).toBe(!!path)
  expect(assign.mock.calls).toEqual(path ? [[server.url + path]] : [])
  expect(server.tenant.received('POST /login.json')).toHaveLength(path ? 0 : 1)
})

it('signs on in the browser of the phone, which comes back by a link', async () => {
  const { requests } = installNativeShell({ bundleId: 'a.b.c' })
  show()
  server.tenant.reply(LOOKUP, ofType('saml20sp'))
  await signIn({ username: 'greta', password: 'secret' })
  // The bundle id `a.b.c` loses its dots and becomes `abc`, the scheme of the link that brings the
  // member back below.
  const address = `${server.url}/login?method=POST&username=greta&brevantoNativeLogin=yes&tmpnativebackloadurl=abc`
  expect(requests.find(([service]) => service === 'open')?.slice(1, 3)).toEqual([address, '_system'])
  expect(screen.wait).toBe(true)

  act(() => window.handleOpenURL?.('abc:///?session_key=s&shared_key=k'))
  await waitFor(() => expect(screen).toMatchObject({ wait: false, response: { success: true } }))
  expect(keys()).toEqual(['s', 'k'])
})

describe('in a window over the client', () => {
  const open = async () => {
    const shell = installNativeShell({ bundleId: 'a.b.c' })
    show()
    // With `webViewCapable` the same type of server opens in a window over the client, hence
    // `_blank` instead of `_system`.
    server.tenant.reply(LOOKUP, ofType('saml20sp', { webViewCapable: true }))
    await signIn({ username: 'greta' })
    const address = `${server.url}/login?method=POST&username=greta&brevantoNativeLogin=yes`
    expect(shell.requests.find(([service]) => service === 'open')?.slice(1, 3)).toEqual([address, '_blank'])
    expect(screen.wait).toBe(true)
    const has = (service: string) => shell.requests.some(([name]) => name === service)
    return {
      ...shell,
      has,
      inWindow: (...event: Parameters<typeof shell.inWindow>) => act(() => shell.inWindow(...event)),
    }
  }

  it('believes session keys only from a page of the tenant', async () => {
    const { inWindow, has, requests } = await open()
    // Sent at three moments when it must not count: before any page has loaded, after a page whose
    // host merely begins like the tenant's, and once the window has begun to leave the tenant's
    // page. In between, the tenant's page sends half a session, which isn't enough either.
    const forged = { data: { sessionKey: 'forged', sharedKey: 'forged' } }
    const home = { url: `${server.url}/` }
    inWindow('message', forged)
    inWindow('loadstop', { url: `${server.url}.evil.example/` })
    inWindow('message', forged)
    inWindow('loadstop', home)
    inWindow('message', { data: { sessionKey: 's' } })
    inWindow('loadstart', { url: 'https://evil.example/' })
    inWindow('message', forged)
    expect(keys()).toEqual([false, false])
    expect(has('closeWindow')).toBe(false)

    // The tenant's client in the window answers the script.
    const postMessage = (text: string) => inWindow('message', { data: JSON.parse(text) })
    const page = {
      VEXLO: { getCookie: (key: string) => `own ${key}` },
      webkit: { messageHandlers: { inAppWindow: { postMessage } } },
    }
    inWindow('loadstop', home)
    // Runs the very text that was handed to the window, with `page` in place of its `window`. This
    // way the names that the script posts are checked against those that the message handler
    // reads.
    const script = requests.findLast(([service]) => service === 'runScript')?.[1]
    new Function('window', `${script}`)(page)
    expect(keys()).toEqual(['own session_key', 'own shared_key'])
    expect(has('closeWindow')).toBe(true)
    // The shell reports the exit after a success, too. As the session key is stored by then, no
    // error may follow.
    inWindow('exit')
    expect(screen).toMatchObject({ wait: false, error: null, response: { success: true } })
    expect(legacyGlobal().ssoWindowRef).toBeUndefined()
  })

  it('gives the form back when the member closes the window', async () => {
    const { inWindow } = await open()
    inWindow('exit')
    expect(screen).toMatchObject({ wait: false, error: { message: 'External sign-in page failed. Please try again.' } })
  })
})
