/*
 * Tests the whole modal as a user works with it, against a tenant whose data can be read and
 * changed directly. `open` renders the modal for a stored setting or a new one, and the small
 * helpers find fields by their visible labels, so a changed label breaks them. Saving is
 * recognised by the call of `closeModal`, and what was written is then looked up in the tenant's
 * data.
 */
import { cleanup, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { unpackFor } from 'kits/session-native/luggage'
import { packUnsavedWork } from 'kits/session-native/unsavedWork'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import type { SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { ExternalSyncModalBody } from './ExternalSyncModalBody'

/**
 * User ids: the first is the administrator of these tests, the second the support account, which
 * `open` takes by default.
 */
const [chiara, support] = [3, 152]

/**
 * Without `syncId` no setting is found, and the modal gets undefined, as it does when a new
 * synchronisation is made. The cast hides this from the type check.
 */
function open(syncId?: number, { userId = support, start = '/' } = {}) {
  const tenant = createTenant()
  const closeModal = vi.fn()
  const setting = tenant.data.settings.externalSync.syncSettings.find(({ id }) => id === syncId) as SyncSettingRecord
  renderWithTenant(<ExternalSyncModalBody setting={setting} closeModal={closeModal} />, { tenant, userId, start })
  return { tenant, closeModal }
}
const choose = async (label: string, option: string) => {
  await userEvent.click(await screen.findByRole('combobox', { name: label }))
  await userEvent.click(await screen.findByRole('option', { name: option }))
}
const field = (name: string) => screen.findByLabelText<HTMLInputElement>(name)
/**
 * Looks for the button at once and throws if it isn't there, so the form has to be drawn before
 * this is called.
 */
const create = () => userEvent.click(screen.getByRole('button', { name: 'Create new sync setting' }))

const forAll = ['User attributes', 'User filters', 'Sync status']
const linked = '/membermanagement?syncSettingId=2'
// The columns are the case, the arguments for `open`, the expected tabs in their order and the
// selected one. The link selects 'Sync status' for setting 2, but has no effect in the last case,
// where that tab doesn't exist.
test.each<[string, Parameters<typeof open>, string[], string]>([
  ['the support account', [2], ['Settings', ...forAll], 'Settings'],
  ['the support account with a link', [2, { start: linked }], ['Settings', ...forAll], 'Sync status'],
  ['an administrator', [2, { userId: chiara }], forAll, 'User attributes'],
  ['an administrator with a link', [2, { userId: chiara, start: linked }], forAll, 'Sync status'],
  ['whoever makes another one meanwhile', [undefined, { start: linked }], ['Settings'], 'Settings'],
])('%s gets the tabs that are theirs', async (_, given, tabs, selected) => {
  open(...given)
  expect((await screen.findAllByRole('tab')).map(({ textContent }) => textContent)).toEqual(tabs)
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe(selected)
})

test('the keys to one directory don’t travel to the next, and only servers that are there can be chosen', async () => {
  const { tenant, closeModal } = open()
  await choose('Select type of sync', 'LDAP')
  await userEvent.type(await field('Password'), 'high tide')
  await choose('Select type of sync', 'Okta')
  await userEvent.type(await field('Okta domain'), 'pier')
  // No sign-in server has been chosen yet, so this first attempt has to end in the message.
  await create()
  await screen.findByText(/Choose a sign-in server first/)
  await userEvent.click(screen.getByRole('combobox', { name: 'Select Auth Server' }))
  const offered = screen.getAllByRole('option')
  // Compares the complete list, so one more server on offer fails the test. The second entry,
  // picked next, is the `authServerId` 3 expected at the end.
  expect(offered.map(({ textContent }) => textContent)).toEqual(['Head office (2)', 'Dockyard (3)'])
  await userEvent.click(offered[1]!)
  expect(screen.queryByText(/Choose a sign-in server first/)).toBeNull()
  await create()
  await expect.poll(() => closeModal.mock.calls.length).toBe(1)
  // Looks at the last entry, where the new one is added, and compares just the properties named
  // here, so its id needn't be known.
  expect(tenant.data.settings.externalSync.syncSettings.at(-1)).toMatchObject({
    type: 'Okta',
    authServerId: 3,
    typeSpecificProps: { oktaDomain: 'pier' },
  })
})

test('no password waits in the tab when the session ends, and the form says so', async () => {
  unpackFor(support, () => '/')
  open()
  await choose('Select type of sync', 'LDAP')
  await userEvent.type(await field('Password'), 'high tide')
  await userEvent.type(await field('AD Host'), 'pier')
  expect(packUnsavedWork()).toBe(true)
  // One word of the password is enough to look for, however the stored text is built.
  expect(sessionStorage.getItem('unsent-work')).not.toContain('tide')
  // The second `open` has a new form and a new tenant, so 'pier' must come from what was packed.
  // That the field 'AD Host' is there at all shows that the type came back too.
  cleanup()
  open()
  await expect.poll(async () => (await field('AD Host')).value).toBe('pier')
  expect((await field('Password')).value).toBe('')
  screen.getByText(/Please enter them again/)
})

test('a sign-in server that was picked and then deleted by somebody else is missing, but not one that went before', async () => {
  const { tenant, closeModal } = open(2)
  const { authSettings, syncSettings } = tenant.data.settings.externalSync
  const setting = syncSettings.find(({ id }) => id === 2)!
  const save = () => userEvent.click(screen.getByRole('button', { name: 'Save' }))
  await choose('Select Auth Server', 'Dockyard (3)')
  // Changed in the tenant's data behind the open form, which still has server 3 selected.
  authSettings.find(({ id }) => id === 3)!.deleted = true
  await save()
  await screen.findByText('Choose a sign-in server first')
  // The setting still has its former server 2, and the modal hasn't closed.
  expect([setting.authServerId, closeModal.mock.calls]).toEqual([2, []])

  await choose('Select Auth Server', 'Head office (2)')
  authSettings.find(({ id }) => id === 2)!.deleted = true
  // Server 2 is the stored one, so picking it again changes nothing by itself; the tick gives the
  // form something to save.
  await userEvent.click(screen.getByRole('checkbox', { name: 'Keep members who have left the directory' }))
  await save()
  await expect.poll(() => closeModal.mock.calls.length).toBe(1)
})

test('a type’s name may begin like another one, and no form takes the place of a text that can’t be read yet', async () => {
  open()
  const type = await field('Sync Type')
  expect(document.activeElement).toBe(type)
  // On the way this passes through 'ldap', which has a form of its own. The type is taken over
  // when the field is left, so the custom form stays.
  await userEvent.type(type, 'ldap-north')
  await userEvent.tab()
  const text = await field('Custom settings:')
  // The backspace removes the closing brace of the empty `{}`, which leaves `{"ad_host":"pier"`
  // and thus a text that can't be parsed.
  await userEvent.type(text, '{Backspace}"ad_host":"pier"')
  await userEvent.clear(type)
  await userEvent.type(type, 'ldap')
  // Leaves the type field with 'ldap' in it, but the change of form has to wait while the text is
  // unreadable.
  await userEvent.click(text)
  expect(text.value).toBe('{"ad_host":"pier"')
  await create()
  expect(document.activeElement).toBe(text)
  // The brace makes the text readable, so leaving the field now brings up the LDAP form, with
  // 'pier' taken from `ad_host`.
  await userEvent.type(text, '}')
  await userEvent.tab()
  expect((await field('AD Host')).value).toBe('pier')
})

test('a synchronisation whose answer got lost isn’t made again', async () => {
  const { tenant, closeModal } = open()
  const { syncSettings } = tenant.data.settings.externalSync
  const before = syncSettings.length
  await choose('Select type of sync', 'Okta')
  await choose('Select Auth Server', 'Dockyard (3)')
  await userEvent.type(await field('Okta domain'), 'pier')
  loseAnswer(tenant, 'CreateExternalSync')
  await create()
  await expect.poll(() => closeModal.mock.calls.length).toBe(1)
  // Exactly one more: none would mean that the request had no effect, two that it was carried out
  // again.
  expect(syncSettings).toHaveLength(before + 1)
})
