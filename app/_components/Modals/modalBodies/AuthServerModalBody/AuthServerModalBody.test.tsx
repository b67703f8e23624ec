/*
 * The tests open the sign-in server dialog on a tenant, change it as a user would and compare what
 * the tenant has stored afterwards. `open` returns the tenant's own records, so a test can read
 * what a save wrote, and can also change them behind the dialog's back to play somebody else's
 * edit. Beyond plain saves they cover creating a server when answers are late, lost or refused,
 * merging changes made at the same time, and reading credentials from a file.
 */
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { SignInServer } from 'tenant/src/data/externalSync'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import AuthServerModalBody from '.'

beforeAll(() => import('~/_components/AutoComplete/MultipleAutoComplete'), 60_000)
// One test uses fake timers; this restores the real ones even if it fails midway.
afterEach(() => void vi.useRealTimers())

const SUPPORT = 152

/** The dialog over a stored server called "Gate", or over a new one beside it. */
async function open(gate: Partial<SignInServer>, isNew = false) {
  const tenant = createTenant()
  const { authSettings } = tenant.data.settings.externalSync
  // Changes the tenant's second server in place, so `stored` is the very record that a save writes
  // to. Its settings are emptied unless `gate` brings some.
  const stored = Object.assign(authSettings[1]!, { name: 'Gate', typeSpecificProps: {}, ...gate })
  const closeModal = vi.fn()
  // The dialog gets a copy, so a later assignment to `stored` isn't seen by it until it asks the
  // tenant.
  const setting = isNew ? undefined : { __typename: 'AuthSetting' as const, locked: false, ...stored }
  const drawn = renderWithTenant(<AuthServerModalBody {...{ setting, closeModal }} />, { tenant, userId: SUPPORT })
  const name = await screen.findByRole('textbox', { name: 'Name' })
  // The fields are inert at first, and input before that ends would not count.
  await waitFor(() => expect(name.closest('[inert]')).toBeNull())
  const isClosed = () => waitFor(() => expect(closeModal).toHaveBeenCalledOnce())
  return { ...drawn, stored, authSettings, isClosed }
}
/**
 * A test with fake timers passes its own `user`, whose delays run on the fake clock.
 */
const press = (name: string, user: Pick<typeof userEvent, 'click'> = userEvent) =>
  user.click(screen.getByRole('button', { name }))
const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name })
/**
 * Takes the first combobox there is: the type of a new server, or the hash type in the form of a
 * stored "remote" one.
 */
async function choose(name: string) {
  await userEvent.click(screen.getAllByRole('combobox')[0]!)
  await userEvent.click(await screen.findByRole('option', { name }))
}

const tick = () => userEvent.click(screen.getByRole('checkbox'))
/**
 * Settings that a row puts in and expects back untouched while another one changes.
 */
const rest = { remote_server: 'https://gate.example', grown: [1] }
/**
 * The shape of `hash_type` depends on the hash: a list of both names with one, the bare type
 * without. The first two rows go from one shape to the other and back.
 */
const md5 = { hash: 'md5', hash_type: ['md5', 'mysql'] }
const service = { binding: 'HTTP-Redirect' }
const idp = { entityId: 'id', x509cert: 'a\nb', singleLogoutService: { url: '/out' } }

// Each row has its name, the server's type, the stored settings, the change to make and the
// settings expected after saving.
test.each<[string, string, object, () => Promise<unknown>, object]>([
  ['a hash that is taken away', 'remote', { ...rest, ...md5 }, tick, { ...rest, hash_type: 'mysql' }],
  ['a hash', 'remote', { ...rest, hash_type: 'mysql' }, tick, { ...rest, ...md5 }],
  ['a hash that stays', 'remote', md5, () => choose('Text'), { hash: 'md5', hash_type: 'text' }],
  ['a first hash type', 'remote', {}, () => choose('MySQL'), { hash_type: 'mysql' }],
  [
    'an address, with the rest of its record',
    'saml20sp',
    { idp: { ...idp, singleSignOnService: { ...service, url: '/i' } } },
    () => userEvent.type(field('Sign-on address'), 'n'),
    { idp: { ...idp, singleSignOnService: { ...service, url: '/in' } } },
  ],
  [
    'a filter with commas, without Enter',
    'ldap',
    { ldap_port: 636 },
    async () => {
      // Saving must take in text that wasn't confirmed with Enter, and the comma must not split
      // it: one entry is expected, not two.
      await userEvent.click(screen.getByRole('combobox', { name: 'Search filter' }))
      await userEvent.paste('ou=a,dc=b')
    },
    { ldap_port: 636, search_filter: ['ou=a,dc=b'] },
  ],
  [
    'settings of another kind, once they can be read',
    'harbour',
    { berth: 1 },
    async () => {
      // `{{` types a single brace. The first save meets the unfinished `{"pier":2,`, which can't
      // be read; removing the comma and closing the brace makes it readable, and it then replaces
      // `berth`.
      const text = field('Custom settings:')
      await userEvent.clear(text)
      await userEvent.type(text, '{{"pier":2,')
      await press('Save')
      await userEvent.type(text, '{Backspace}} ')
    },
    { pier: 2 },
  ],
  ['a server without a type', '', rest, () => userEvent.type(field('Name'), 's'), rest],
])('%s is stored', async (_, type, typeSpecificProps, change, expected) => {
  // The rows share objects such as `rest`, so each test gets its own copy of the top level.
  const { stored, isClosed } = await open({ type, typeSpecificProps: { ...typeSpecificProps } })
  await change()
  await press('Save')
  await isClosed()
  expect([stored.type, stored.typeSpecificProps]).toEqual([type, expected])
})

test('a new server is made once, though another one has its name, and goes on with what is typed meanwhile', async () => {
  // The stored "Gate" gets the same type as the new server will have, so neither name nor type
  // tells the two apart.
  const { tenant, authSettings, sent, isClosed } = await open({ type: 'saml20sp' }, true)
  // Choosing another type starts the form afresh: "Lost" and "gone" must be dropped, and the name
  // is typed again.
  await choose('LDAP')
  await userEvent.type(field('Name'), 'Lost')
  await userEvent.type(field('LDAP Host'), 'gone')
  await choose('SAML - (Azure, onelogin, OKTA etc.)')
  await userEvent.type(field('Name'), 'Gate')

  // A refused attempt must leave the dialog usable, with nothing created.
  tenant.reply('CreateAuthServer', { error: 'The gate is shut', times: 1 })
  await press('Generate entity ID')
  await screen.findByText('The gate is shut')
  // While the answer is held back, the server is asked for twice more and the name is changed.
  // None of this may create a second one.
  const release = tenant.hold('CreateAuthServer')
  await press('Generate entity ID')
  await press('Generate entity ID')
  await press('Create new Auth Server')
  await userEvent.type(field('Name'), ' 7')
  release()
  await screen.findByRole('link', { name: /\/metadata\/5\/samlsp$/ }, { timeout: 5000 })
  // The four servers at the start have become five, and the name typed during the wait is still in
  // the field.
  expect([field('Name').value, authSettings.length]).toEqual(['Gate 7', 5])
  // The request has the name as it was when sent, and no LDAP settings left from the earlier type.
  expect(sent.findLast((each) => 'CreateAuthServer' in each)).toEqual({
    CreateAuthServer: { input: { name: 'Gate', type: 'saml20sp', settings: {} } },
  })

  // The provider's data reaches the stored record from elsewhere. The focus event makes the dialog
  // fetch it, while " 7" is still unsaved in the name; saving must store the name and keep that
  // data.
  const { typeSpecificProps } = authSettings[4]!
  authSettings[4]!.typeSpecificProps = { ...typeSpecificProps, idp }
  act(() => void window.dispatchEvent(new Event('focus')))
  await waitFor(() => expect(field('Certificate').value).toBe(idp.x509cert))
  await press('Save')
  await isClosed()
  expect(authSettings.map(({ name }) => name)).toEqual(['Members', 'Gate', 'Dockyard', 'Old gate', 'Gate 7'])
  expect(authSettings[4]!.typeSpecificProps).toEqual({ ...typeSpecificProps, idp })
})

test('a new server whose answer got lost isn’t made again', async () => {
  const { tenant, authSettings } = await open({ type: 'saml20sp' }, true)
  await choose('SAML - (Azure, onelogin, OKTA etc.)')
  await userEvent.type(field('Name'), 'Gate')
  // The server is created but the dialog isn't told. It has to find the new one among the stored
  // servers, and the count of five shows that it didn't ask for another.
  loseAnswer(tenant, 'CreateAuthServer')
  await press('Generate entity ID')
  await screen.findByRole('link', { name: /\/metadata\/5\/samlsp$/ }, { timeout: 5000 })
  expect(authSettings).toHaveLength(5)
})

test('a new server goes on though its name was stored without the spaces around it', async () => {
  const { tenant, isClosed, authSettings } = await open({ type: 'saml20sp' }, true)
  const { createAuthServer } = tenant.rootValue
  // Stores the server as usual, then changes its name to "Lock" before answering. The dialog sent
  // "Lock " and so can't rely on finding exactly that name.
  tenant.rootValue.createAuthServer = (...request) => {
    createAuthServer(...request)
    authSettings.at(-1)!.name = 'Lock'
    return tenant.rootValue.getExternalSyncSettings(...request)
  }
  await choose('SAML - (Azure, onelogin, OKTA etc.)')
  await userEvent.type(field('Name'), 'Lock ')
  await press('Generate entity ID')
  await screen.findByRole('link', { name: /\/metadata\/5\/samlsp$/ }, { timeout: 5000 })
  await press('Save')
  await isClosed()
  expect(authSettings.map(({ name }) => name)).toEqual(['Members', 'Gate', 'Dockyard', 'Old gate', 'Lock'])
})

test('an address that doesn’t come can be asked for again', async () => {
  const { stored, authSettings } = await open({ type: 'saml20sp' })
  // `shouldAdvanceTime` lets the fake clock run along with the real one, so the waits of the
  // testing library still end.
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const user = userEvent.setup({ advanceTimers: vi.advanceTimersByTime })
  await press('Generate entity ID', user)
  // Skips the time for which the dialog waits for the address, until it says that there is none
  // yet.
  await act(() => vi.advanceTimersByTimeAsync(15_000))
  await screen.findByText(/isn’t ready yet/)
  // Now the address is there. The second attempt has to show it, clear the message and leave the
  // four servers as they are.
  stored.typeSpecificProps = { baseurl: '/', sp: { entityId: 'https://gate.example/metadata/2' } }
  await press('Generate entity ID', user)
  await screen.findByText('https://gate.example/sso/2')
  expect([screen.queryByText(/isn’t ready yet/), authSettings.length]).toEqual([null, 4])
})

test('two who add to one list at the same time both have theirs in it', async () => {
  const { stored, isClosed } = await open({ type: 'ldap', typeSpecificProps: { search_filter: ['a', 'b'] } })
  // Somebody else removes "a", adds "theirs" and sets a host after the dialog has opened with "a"
  // and "b". Saving "mine" must not bring "a" back or undo the rest.
  stored.typeSpecificProps = { search_filter: ['b', 'theirs'], ldap_host: 'new' }
  await userEvent.click(screen.getByRole('combobox', { name: 'Search filter' }))
  await userEvent.paste('mine')
  await press('Save')
  await isClosed()
  expect(stored.typeSpecificProps).toEqual({ search_filter: ['b', 'mine', 'theirs'], ldap_host: 'new' })
})

test('credentials come from a file that has some; secret ones don’t show', async () => {
  const { stored, container, isClosed } = await open({ type: 'googleoauth2' })
  const web = { client_id: 'harbour', client_secret: 'low tide', redirect_uris: ['/a'] }
  const upload = (content: unknown) =>
    userEvent.upload(
      container.querySelector<HTMLInputElement>('input[type=file]')!,
      new File([JSON.stringify(content)], 'a.json', { type: 'application/json' }),
    )
  await upload({ web })
  await screen.findByText('harbour')
  expect(screen.queryByText(/low tide/)).toBeNull()
  // Neither another top-level key nor a list is accepted. The save afterwards still stores the
  // first file's credentials, so a wrong file doesn't replace them.
  for (const wrong of [{ installed: web }, [web]]) {
    await upload(wrong)
    await screen.findByText(/no credential file/)
  }
  await press('Save')
  await isClosed()
  // The file's content is stored whole, and the id and the secret once more under keys of their
  // own.
  expect(stored.typeSpecificProps).toEqual({
    client_secret_json: { web },
    client_id: 'harbour',
    client_secret: 'low tide',
  })
})
