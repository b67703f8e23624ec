/*
 * Drives the signed-out screens as a visitor would, against a tenant server that listens on a real
 * port. `open` renders the client and goes to an address, `type` and `press` work the form, and
 * `bodies` and `askedPlugin` read back what reached the server and its sign-in plugin. The server
 * lives through the whole run, and its request logs are emptied before each test. The text "signed
 * in" stands for the client behind the sign-in, so waiting for it proves that a visitor got in.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { listen } from 'tenant/src/listen'
import { installNativeShell } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { CONFIG } from '~/config/config'
import { RootContextProvider, useRootContext } from '~/Root/RootContext'
import LoginView from '..'

let server: Awaited<ReturnType<typeof listen>>
beforeAll(async () => {
  server = await listen('')
})
afterAll(() => server.stop())

const openWindow = vi.fn()
beforeEach(() => {
  const { tenant, url } = server
  localStorage.setItem('main_domain', url)
  // Setting the length empties the arrays in place, so the server goes on writing into the same
  // ones.
  tenant.requests.length = 0
  tenant.signInPlugin.requests.length = 0
  openWindow.mockReset()
  vi.stubGlobal('open', openWindow)
  // The sign-in plugin answers on the tenant's port here.
  const send = fetch
  // Just the plugin's address is rewritten; other requests pass unchanged. Being a mock, it also
  // lets a test lose a single request or break the line.
  vi.stubGlobal(
    'fetch',
    vi.fn((address: string, request: RequestInit) =>
      send(address.replace(CONFIG.loginPluginUrl, `${url}/sign-in-plugin`), request),
    ),
  )
})

const Screens = () => (useRootContext().isLoggedIn ? 'signed in' : <LoginView />)
/**
 * Waits for a text box, so the screen is there before a test types. It returns a function, not the
 * path itself, because the tests ask for the path after the client may have moved on.
 */
async function open(address: string, appSettings = {}) {
  const { history } = renderWithTenant(
    <RootContextProvider>
      <Screens />
    </RootContextProvider>,
    { tenant: server.tenant, appSettings },
  )
  await act(async () => history.push(address))
  await screen.findAllByRole('textbox')
  return () => history.location.pathname
}
/**
 * Fields are found by their placeholder. A change replaces the whole value, so a second call can
 * correct a single field and leave the others.
 */
const type = (fields: Record<string, string>) => {
  for (const [name, value] of Object.entries(fields))
    fireEvent.change(screen.getByPlaceholderText(name), { target: { value } })
}
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))
const bodies = (name: string) => server.tenant.received(name).map(({ body }) => body)
/**
 * Gives one object per request, such as `{ 'POST contact_us_app.json': {…} }`, so that a
 * comparison covers names, bodies and order at once.
 */
const askedPlugin = () => server.tenant.signInPlugin.requests.map(({ name, body }) => ({ [name]: body }))

const fillJoinForm = async (email: string) => {
  type({ Email: email, 'Create a new password': 'secret', 'Confirm your password': 'secret' })
  // The link opens the terms in a window of their own; the check below makes sure that this click
  // doesn't tick the box as well.
  await userEvent.click(screen.getByText('terms of use'))
  expect(openWindow).toHaveBeenCalledWith(CONFIG.termsUrl, '_blank', 'noopener')
  expect(screen.getByRole<HTMLInputElement>('checkbox').checked).toBe(false)
  await userEvent.click(screen.getByRole('checkbox'))
}

it('gives a visitor an account and leads them in', async () => {
  const path = await open('/join')
  await fillJoinForm('new@crew.example')
  await press('Join Now')
  await screen.findByText('signed in')
  expect(path()).toBe('/')
  const join = { email: 'new@crew.example', pw1: 'secret', pw2: 'secret', appName: 'com.brevanto.brv1' }
  // The account is made by the plugin, and the sign-in that follows is an ordinary one at the
  // tenant.
  expect(askedPlugin()).toEqual([{ 'POST public_user_create.json': join }])
  expect(bodies('POST /login.json')).toEqual([{ username: 'new@crew.example', password: 'secret' }])
})

it('leads a refused visitor to the sign-in form', async () => {
  const path = await open('/join')
  await fillJoinForm('ada@nordlicht.example')
  await press('Join Now')
  expect((await screen.findByRole('alert')).textContent).toBe('This address has an account already.')
  expect(path()).toBe('/login')
})

it('waits when the sign-in after joining goes on elsewhere', async () => {
  installNativeShell({ bundleId: 'com.acme.crew' })
  // With this kind of sign-in server the visitor has to go on elsewhere, so the form has to wait,
  // without an alert and on the same path.
  server.tenant.reply('GET /auth_servers/1/login.json', { body: { auth_servers: [{ type: 'saml20sp' }] }, times: 1 })
  const path = await open('/join')
  type({ Email: 'other@crew.example', 'Create a new password': 'secret', 'Confirm your password': 'secret' })
  await userEvent.click(screen.getByRole('checkbox'))
  await press('Join Now')
  await screen.findByText('Waiting...')
  expect([path(), screen.queryByRole('alert')]).toEqual(['/join', null])
  expect(askedPlugin()[0]).toMatchObject({ 'POST public_user_create.json': { appName: 'com.acme.crew' } })

  // The way back into the app: the scheme is the bundle id without its dots, `com.acme.crew`
  // becoming `comacmecrew`, and the keys of the session come with it.
  await act(async () => window.handleOpenURL?.('comacmecrew://?session_key=s&shared_key=k'))
  await screen.findByText('signed in')
})

it('asks for access, also without a message, and keeps the form when nobody answers', async () => {
  const path = await open('/access')
  type({ Name: 'Ida', Email: 'ida@b.example' })
  // Loses the first request before it reaches the server. The second press sends the same values
  // without typing them again, hence the single entry in the plugin's log below.
  vi.mocked(fetch).mockRejectedValueOnce(new TypeError('Failed to fetch'))
  await press('Submit')
  expect((await screen.findByRole('alert')).textContent).toMatch(/^The server can’t be reached/)
  await press('Submit')
  await screen.findByText('Thank you! We will be in contact shortly.')
  expect(path()).toBe('/login')
  expect(askedPlugin()).toEqual([
    { 'POST contact_us_app.json': { email: 'ida@b.example', name: 'Ida', helpWords: '' } },
  ])
})

it('hands a prepared account over to who knows its details', async () => {
  const { employeeId, email, phone } = server.tenant.data.preparedAccounts[0]!
  const path = await open('/claim')
  type({
    'Employee ID': employeeId,
    'Date of birth (MM/DD/YYYY)': '17 of May',
    'Email address': email,
    'Phone number': phone,
    Password: 'secret',
    'Confirm your password': 'secret',
  })
  await press('Join Now')
  expect((await screen.findByRole('alert')).textContent).toMatch('MM/DD/YYYY')
  expect(bodies('POST /verifyjoinnow.json')).toEqual([])

  // Can be read, but is a day off the prepared account's date, so this time it is the server that
  // refuses.
  type({ 'Date of birth (MM/DD/YYYY)': '1990-05-18' })
  await press('Join Now')
  // An alert from the press before may still be there, so this waits for the text and not just for
  // an alert.
  await waitFor(() => expect(screen.getByRole('alert').textContent).toBe('We know nobody with these details.'))
  const signIn = { username: employeeId, password: 'secret' }
  expect([path(), bodies('POST /login.json')]).toEqual(['/claim', [signIn]]) // it may have been claimed before

  type({ 'Date of birth (MM/DD/YYYY)': '1990-05-17' })
  await press('Join Now')
  await screen.findByText('signed in')
  expect(path()).toBe('/')
  // The first sign-in followed the refused claim, the second the accepted one.
  expect(bodies('POST /login.json')).toEqual([signIn, signIn])
})

it('leaves the reset of a password to the page that the tenant names', async () => {
  await open('/send_reset_password_request', { password_reset_override: 'https://id.example/reset' })
  type({ 'Email or username': 'ben' })
  await press('Send Password Reset')
  expect(openWindow).toHaveBeenCalledWith('https://id.example/reset', '_blank', 'noopener')
  // The tenant hears nothing at all, neither a reset request nor a check of the name.
  expect(server.tenant.requests).toEqual([])
})

it('tells a member whose password lies elsewhere, who is still named in the sign-in form', async () => {
  const path = await open('/send_reset_password_request')
  type({ 'Email or username': 'greta' })
  await press('Send Password Reset')
  expect((await screen.findByRole('alert')).textContent).toMatch('contact IT')
  expect(path()).toBe('/login')
  // The name survives the change of screens because it lies in the login context, not in the form
  // that was left.
  expect((await screen.findByPlaceholderText<HTMLInputElement>('Email or username')).value).toBe('greta')
})

/** Has the server do this without an answer. With `isDown` nothing comes through after it, until the line is mended. */
function breakLine(method: string, path: string, isDown: boolean) {
  // Kept so that the returned function can put the working line back.
  const send = vi.mocked(fetch).getMockImplementation()!
  let isLost = false
  vi.mocked(fetch).mockImplementation(async (address, request) => {
    // Just the first matching request is meant. It does reach the server, which acts on it, and
    // then its answer is thrown away. With `isDown` the requests after it fail without being sent;
    // otherwise they are answered as usual, a repeated one included.
    const isMeant = !isLost && request?.method === method && String(address).includes(path)
    if (!isLost || !isDown) {
      const answer = await send(address, request)
      if (!isMeant) return answer
    }
    isLost = true
    throw new TypeError('Failed to fetch')
  })
  return () => vi.mocked(fetch).mockImplementation(send)
}

const claimed = { employeeId: 'n-77', email: 'nia@b.example', phone: '0170 77', dateOfBirth: '05/17/1990' }
const passwords = { 'Confirm your password': 'long enough' }
/**
 * Steps that the server carries out although the client hears nothing of it. Pressing again then
 * meets a server where the work is already done.
 */
const doneOnce = [
  {
    what: 'a claimed account',
    address: '/claim',
    request: ['POST', '/verifyjoinnow.json'],
    button: 'Join Now',
    fill() {
      // Every case runs twice against the same server, so each run adds a prepared account of its
      // own.
      server.tenant.data.preparedAccounts.push({ ...claimed, displayName: 'Nia' })
      type({ 'Employee ID': claimed.employeeId, 'Date of birth (MM/DD/YYYY)': claimed.dateOfBirth })
      type({ 'Email address': claimed.email, 'Phone number': claimed.phone, Password: 'long enough', ...passwords })
    },
  },
  {
    what: 'a new account',
    address: '/join',
    request: ['POST', '/public_user_create.json'],
    button: 'Join Now',
    async fill() {
      // A random address, since the run before has already made an account with its own.
      type({ Email: `${Math.random()}@b.example`, 'Create a new password': 'long enough', ...passwords })
      await userEvent.click(screen.getByRole('checkbox'))
    },
  },
  {
    what: 'a new password',
    address: '/new_password?token=lost',
    request: ['PUT', '/login.json'],
    button: 'Save password',
    fill() {
      const { id: memberId, email } = server.tenant.data.members.find(({ username }) => username === 'ben')!
      const link = { token: 'lost', memberId, email, address: '', expires: Date.now() + 60_000 }
      // Replaces all links by this one, so a link used up in the run before can't be found in its
      // place.
      server.tenant.data.resetLinks.splice(0, Infinity, link)
      type({ Email: 'ben', Password: 'long enough', ...passwords })
    },
  },
] as const
it.each(doneOnce.flatMap((step) => [false, true].map((isDown) => ({ ...step, isDown }))))(
  'who got no answer to $what is let in, at once or with the next press (line down: $isDown)',
  async ({ address, request: [method, path], button, fill, isDown }) => {
    await open(address)
    await fill()
    const mend = breakLine(method, path, isDown)
    // Gathers the alerts shown at any moment. One that appears briefly and goes again would be
    // missed by a look at the end.
    const told = new Set<string>()
    const watch = new MutationObserver(() => {
      for (const alert of screen.queryAllByRole('alert')) told.add(alert.textContent)
    })
    // `characterData` is needed for a text that changes inside an alert that stays.
    watch.observe(document.body, { childList: true, subtree: true, characterData: true })
    await press(button)
    if (isDown) {
      await screen.findByText(/^The server can’t be reached/)
      mend()
      // The form is still filled in, so the same details are sent once more over the mended line.
      await press(button)
    }
    await screen.findByText('signed in')
    watch.disconnect()
    // With the line up, the visitor must not notice the lost answer at all; with the line down,
    // they are told just that the server can't be reached.
    expect([...told]).toEqual(isDown ? [expect.stringMatching(/^The server can’t be reached/)] : [])
  },
)

const VALIDATION = 'GET /validate/0/login.json'
const valid = { body: { email: [{ valid: true }] } }
// In each row: the answer to the address check, the repeated password, the text of the alert, the
// buttons offered besides the main one, and how many resets are sent. An unconfirmed address still
// sends one, while a failed check or differing passwords send none.
it.each([
  ['the passwords differ', valid, 'other', 'Password Mismatch', [], 0],
  ['the check fails', { status: 500 }, 'secret', /resetting your password/, [], 0],
  ['the address is not confirmed', { body: {} }, 'secret', /not been confirmed/, ['How to confirm it'], 1],
  ['the link has no token', valid, 'secret', /has expired/, ['Send Password Reset'], 1],
])('a new password when %s', async (_, reply, repeated, text, offered, resets) => {
  server.tenant.reply(VALIDATION, { ...reply, times: 1 })
  await open('/new_password?username=ben')
  // The typed name has to win over `ben` from the address. Its `&` and `+` show whether it is
  // encoded on the way.
  type({ Email: 'b&n+1', Password: 'secret', 'Confirm your password': repeated })
  await press('Save password')
  expect((await screen.findByRole('alert')).textContent).toMatch(text)
  const [check] = server.tenant.received(VALIDATION)
  expect(new URL(check!.url).searchParams.get('username')).toBe('b&n+1')
  // The alert may come before the work is over; the offered buttons are compared once the form is
  // at rest.
  await waitFor(() =>
    expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Save password' }).disabled).toBe(false),
  )
  const buttons = within(document.querySelector('form')!).getAllByRole('button')
  expect(buttons.slice(1).map(({ textContent }) => textContent)).toEqual(offered)
  const reset = { username: 'b&n+1', password: 'secret', pw_token: null }
  expect(bodies('PUT /login.json')).toEqual(resets ? [reset] : [])
})

it('does not ask for the new password to be set again when only the sign-in after it has failed', async () => {
  const { tenant } = server
  const token = 'fresh'
  const { id: memberId, email } = tenant.data.members.find(({ username }) => username === 'ben')!
  tenant.data.resetLinks.push({ token, memberId, email, address: '', expires: Date.now() + 60_000 })
  // The reset succeeds and the sign-in after it fails once, so the second press has just the
  // sign-in left to do.
  tenant.reply('POST /login.json', { status: 503, times: 1 })
  await open(`/new_password?token=${token}&username=ben`)
  type({ Email: 'ben', Password: 'long enough', 'Confirm your password': 'long enough' })
  await press('Save password')
  await screen.findByRole('alert')
  await press('Save password')
  await screen.findByText('signed in')
  // Two presses, but one reset: the link was used up by the first.
  expect(bodies('PUT /login.json')).toHaveLength(1)
})

it('moves the phone client over to the only tenant that knows the member', async () => {
  const reload = vi.fn()
  // A plain copy takes the place of `location`, so that the reload can be watched without
  // happening.
  vi.stubGlobal('location', { ...location, href: location.href, reload })
  installNativeShell()
  // The null entry has to be skipped: what remains is a single tenant, and the client moves there
  // without asking.
  server.tenant.signInPlugin.sites.set('b&n+1', [null as never, { domain_name: 'acme.example' }])
  await open('/find')
  type({ 'Email or username': 'b&n+1' })
  await press('Find My App')
  await waitFor(() => expect(reload).toHaveBeenCalledTimes(1))
  expect(localStorage.getItem('main_domain')).toBe('https://acme.example')
  // The name is stored as JSON, hence the quotes inside the string.
  expect(localStorage.getItem('tempUsername')).toBe('"b&n+1"')
})
