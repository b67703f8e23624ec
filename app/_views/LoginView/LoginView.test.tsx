/*
 * Renders the signed-out client inside `RootContextProvider` against a tenant server that runs in
 * the same process, and follows a visitor through redirects, forms and sign-in. One server serves
 * the whole run; its list of requests is emptied before each test, so that a test counts just its
 * own. The tests prepare storage, cookies or the native shell first and call `open` afterwards, as
 * the client reads them while it starts. The text "signed in" stands for the signed-in client and
 * is what a successful sign-in waits for.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { clearSessionKeys, setCookie } from 'kits/session-native/keyStore'
import { unpackFor } from 'kits/session-native/luggage'
import { leaveNothingBehind } from 'kits/session-native/memberValues'
import { getWantedPath, keepWantedPath } from 'kits/session-native/wantedPath'
import { listen } from 'tenant/src/listen'
import { installNativeShell } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { RootContextProvider, useRootContext } from '~/Root/RootContext'
import LoginView from '.'

let server: Awaited<ReturnType<typeof listen>>
beforeAll(async () => {
  server = await listen('')
})
afterAll(() => server.stop())
// Sets the length and keeps the array, so that whatever holds a reference to it sees it emptied,
// too.
beforeEach(() => {
  server.tenant.requests.length = 0
})

/**
 * Swaps the whole login view for a plain text as soon as the root context knows of a session, so
 * no signed-in screen has to load here.
 */
const Screens = () => (useRootContext().isLoggedIn ? 'signed in' : <LoginView />)
const open = async (address: string, appSettings = {}) => {
  const drawn = renderWithTenant(
    <RootContextProvider>
      <Screens />
    </RootContextProvider>,
    { tenant: server.tenant, appSettings, start: address },
  )
  // An empty `act` lets effects and settled promises run their updates before the test looks at
  // the screen.
  await act(async () => {})
  return drawn
}
/**
 * Looks a field up by its translated placeholder and gives null where it is missing, so it can
 * also prove that a field is hidden.
 */
const field = (name: string) => screen.queryByPlaceholderText(server.tenant.data.languageMap[name]!)
const username = () => screen.findByPlaceholderText<HTMLInputElement>('Email or username')

// Each row is a client, its settings, the address it opens and the address it must end at. The
// token `a%2Bb` is read as `a+b` and has to be encoded again on its way to the new password
// screen; a missing user name adds no parameter. Tenant 2384 is listed in `versionMap`, so its
// phone client skips the choice of ways in, as does the generic client once a domain is stored.
it.each([
  ['a browser', {}, '/posts/5', '/login'],
  ['a browser', {}, '/find', '/find'],
  ['a browser', {}, '/?pw_token=a%2Bb&username=ada', '/new_password?token=a%2Bb&username=ada'],
  ['a browser', {}, '/posts?pw_token=t', '/new_password?token=t'],
  ["a tenant's own phone client", { bundleId: 'com.acme' }, '/', '/main'],
  ["a tenant's own phone client", { bundleId: 'com.acme', vapp_id: 2384 }, '/', '/login'],
  ['a phone client for any tenant', { bundleId: 'com.brevanto.all' }, '/', '/main'],
  ['a phone client for any tenant', { bundleId: 'com.brevanto.all', domain: 'https://acme.example' }, '/', '/login'],
])(
  '%s with %o leads from %s to %s',
  async (_, { bundleId, domain, ...settings }: Record<string, unknown>, from, to) => {
    // The shell and the domain have to be in place before the first render, because
    // `LoginRedirect` decides from them at once.
    if (bundleId) installNativeShell({ bundleId: `${bundleId}` })
    if (domain) localStorage.setItem('main_domain', `${domain}`)
    const { history } = await open(from, settings)
    await waitFor(() => expect(history.location.pathname + history.location.search).toBe(to))
  },
)

it('takes over the user name of the address, or the one typed into the app finder', async () => {
  const { unmount } = await open('/')
  expect((await username()).value).toBe('')
  // The second half needs a fresh mount, since the provider takes its first user name from the
  // address only once.
  unmount()
  // The stored value is JSON, hence the inner quotes. That it ends as an empty JSON string shows
  // that the name is used up and won't fill the field again on a later visit.
  localStorage.setItem('tempUsername', '"ada"')
  await open('/')
  await waitFor(async () => expect((await username()).value).toBe('ada'))
  expect(localStorage.getItem('tempUsername')).toBe('""')
})

it('signs in with what a password manager has filled in without telling the page, also where caches are denied', async () => {
  localStorage.setItem('main_domain', server.url)
  // Reading any property of `caches` throws, as in a browser that denies access to the storage.
  const denied = () => {
    throw new DOMException('denied', 'SecurityError')
  }
  vi.stubGlobal('caches', new Proxy({}, { get: denied }))
  await open('/')
  // Assigning `value` fires no event, so React hears nothing of it. Sign-in succeeds only if the
  // form reads the fields themselves when it is submitted.
  for (const input of [await username(), screen.getByPlaceholderText<HTMLInputElement>('Password')]) input.value = 'ada'
  fireEvent.click(screen.getByRole('button', { name: 'Sign in' }))
  await screen.findByText('signed in')
})

it('has the form back from a single sign-on that was given up, and still takes in who comes back from it', async () => {
  localStorage.setItem('main_domain', server.url)
  installNativeShell({ bundleId: 'a.b.c' })
  await open('/login')
  fireEvent.change(await username(), { target: { value: 'greta' } })
  // Answers a single request with one single sign-on server, so that the click starts a wait
  // instead of a sign-in by password.
  server.tenant.reply('GET /auth_servers/1/login.json', { body: { auth_servers: [{ type: 'saml20sp' }] }, times: 1 })
  fireEvent.click(screen.getByRole('button', { name: 'Sign in' }))
  fireEvent.click(await screen.findByRole('button', { name: 'Cancel' }))
  expect((await username()).value).toBe('greta')
  expect(screen.queryByText('Waiting...')).toBeNull()
  // The shell hands over the address that opened the app. The keys in it must still sign the
  // member in, although the wait was cancelled before.
  window.handleOpenURL?.('abc:///?session_key=s&shared_key=k')
  await screen.findByText('signed in')
})

it('remembers where a visitor wanted to go while the page loads anew, and nothing outside of the client', async () => {
  localStorage.setItem('main_domain', server.url)
  // Signs in from the given address and returns where the member landed. The session keys are
  // cleared afterwards, so that the next `open` starts signed out again.
  const signIn = async (address: string) => {
    const { history, unmount } = await open(address)
    for (const input of [await username(), screen.getByPlaceholderText<HTMLInputElement>('Password')])
      input.value = 'ada'
    fireEvent.click(screen.getByRole('button', { name: 'Sign in' }))
    await screen.findByText('signed in')
    unmount()
    clearSessionKeys()
    return history.location.pathname + history.location.search
  }
  // Opens an address without signing in. Waiting for the user name field makes sure that the
  // provider's effect has kept the path before the page goes away.
  const visit = async (address: string) => {
    const { unmount } = await open(address)
    await username()
    unmount()
  }
  await visit('/posts/5?comment=7')
  expect(await signIn('/login')).toBe('/posts/5?comment=7')
  // The first sign-in has used up the kept path, so the second one ends at the start page.
  expect(await signIn('/login'), 'once').toBe('/')

  await visit('/posts/5')
  setCookie('tmp-info_message', 'Refused') // a single sign-on that has failed ends here
  expect(await signIn('/')).toBe('/posts/5')
  // The same steps without the cookie: now `/` counts as a wish of its own and replaces
  // `/posts/5`.
  await visit('/posts/5')
  expect(await signIn('/')).toBe('/')

  await visit('/posts/5')
  localStorage.setItem('main_domain', 'https://elsewhere.example')
  expect(getWantedPath(), 'of another tenant').toBeUndefined()
  // The domain is put back first, so that the next check shows the effect of the clearing and not
  // of the foreign domain.
  localStorage.setItem('main_domain', server.url)
  leaveNothingBehind()
  expect(getWantedPath()).toBeUndefined()
  // Two leading slashes would make a browser go to another host, so such a path is kept as `/`.
  keepWantedPath('//elsewhere.example/posts/5')
  expect(getWantedPath()).toBe('/')
})

it('asks for a password only when the server wants one, where the tenant hides the field', async () => {
  localStorage.setItem('main_domain', server.url)
  const { history } = await open('/posts/5?comment=7', { hide_password_field: 1 })
  fireEvent.change(await username(), { target: { value: 'ada' } })
  expect(field('login_password')).toBeNull()
  fireEvent.click(screen.getByRole('button', { name: 'Sign in' }))
  const password = await screen.findByPlaceholderText('Password')
  expect(document.activeElement).toBe(password)
  fireEvent.change(password, { target: { value: 'ada' } })
  // Checked before the second click: one request so far, with the user name alone. The server's
  // answer to it is what brings up the password field.
  expect(server.tenant.received('POST /login.json').map(({ body }) => body)).toEqual([{ username: 'ada' }])
  fireEvent.click(screen.getByRole('button', { name: 'Sign in' }))
  await screen.findByText('signed in')
  // The wanted path with its query has to outlast the refused first try.
  expect(history.location).toMatchObject({ pathname: '/posts/5', search: '?comment=7' })
})

// Tenant 2537 is listed in `versionMap` and tenant 1 is not, yet both offer the same button,
// whatever the address says about the alternate version.
it.each([
  ['/login', 2537, 'Sign in'],
  ['/login?ignoreAlternateVersion=', 2537, 'Sign in'],
  ['/login?ignoreAlternateVersion=1', 2537, 'Sign in'],
  ['/login', 1, 'Sign in'],
])('%s of tenant %i offers "%s"', async (address, vapp_id, button) => {
  await open(address, { vapp_id })
  await screen.findByRole('button', { name: button })
})

it('tells visitors about the tenant without asking the server, and takes them in at its links, also after a sign-out', async () => {
  unpackFor(1, () => '/')
  const { history, sent } = await open('/login', { about_us: 'See <a href="/rooms/5?folder=7">our rooms</a>' })
  await act(async () => history.push('/about'))
  await screen.findByText('our rooms')
  fireEvent.click(screen.getByText('<< Back'))
  await username()
  await act(async () => history.push('/about'))
  // The link leads to a path that no signed-out screen has, so the fallback sends the visitor to
  // `/login`. As it was pushed after the start, the provider takes it for a link and keeps
  // `/rooms/5?folder=7` as the wanted path.
  fireEvent.click(await screen.findByText('our rooms'))
  await username()
  expect(history.location.pathname).toBe('/login')
  expect(getWantedPath()).toBe('/rooms/5?folder=7')
  // Both records stay empty: the text about the tenant comes from the settings that were already
  // there.
  expect(sent).toEqual([])
  expect(server.tenant.requests).toEqual([])
})
