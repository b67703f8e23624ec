/*
 * Renders the account tab against a tenant made for the test, with member 2 as the one looked at
 * and `userId` as the one looking. `openAccount` changes the member's record before the first
 * render and hands that record back, so a test can compare what the screen shows with what the
 * tenant holds. Refusals are set up with `times: 1`: the first try fails with the given reason,
 * and the same press again goes through.
 */
import { screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { Member } from 'tenant/src/data/members'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { AccountSettings } from './AccountSettings'

/**
 * Draws nothing until the profile has arrived, which is why `openAccount` waits for the heading
 * and the table before it returns.
 */
function Account() {
  const { data: user } = useMemberProfile(2)
  return user && <AccountSettings user={user} />
}

/** The account of member 2, seen by somebody. */
async function openAccount(userId: number, changes: Partial<Member> = {}) {
  const tenant = createTenant()
  // `Object.assign` writes into the tenant's own record and returns it, so `member` shows later
  // changes by mutations. It has to run before the render, or the first answer would lack
  // `changes`.
  const member = Object.assign(tenant.data.members[1]!, changes)
  const drawn = renderWithTenant(<Account />, { tenant, userId })
  await screen.findByRole('heading', { name: 'Account' })
  await screen.findByText('Addresses')
  return { ...drawn, tenant, member }
}
/**
 * Looks for the button anew at each press and waits for it, as it may only come with an answer to
 * the press before.
 */
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))

// For viewer 2 the changes also apply to the viewer, since both are the same record. So
// `adminLevel: 'app'` turns the second case into an administrator on their own profile, who gets
// the administrators' set and no deletion.
test.each([
  ['an administrator', 1, {}, { adds: true, deletes: false, logsOut: true }],
  ['an administrator at home', 2, { adminLevel: 'app' }, { adds: true, deletes: false, logsOut: true }],
  ['the member', 2, {}, { adds: false, deletes: true, logsOut: false }],
  ['a member of a synchronised directory', 2, { syncUser: true }, { adds: false, deletes: false, logsOut: false }],
] as const)('%s finds what is theirs to do', async (_, userId, changes, offers) => {
  await openAccount(userId, changes)
  // A missing button proves nothing while queries are still open, so the test first waits for one
  // that all four viewers get.
  await screen.findByRole('button', { name: 'Set a new password' })
  const isThere = (name: string) => !!screen.queryByRole('button', { name })
  expect({
    adds: isThere('Add'),
    deletes: isThere('Delete my account'),
    logsOut: isThere('Sign out of all devices'),
  }).toEqual(offers)
})

test('a group is picked, refused, added and left, and neither it nor those of the tenant are offered', async () => {
  const { tenant, member } = await openAccount(1, { groupIds: [1, 5] })
  expect(screen.queryByRole('button', { name: 'Remove Crew' })).toBeNull()
  const picker = await screen.findByRole('combobox', { name: 'Groups' })
  await userEvent.click(picker)
  const options = await screen.findAllByRole('option')
  expect(options.map(({ textContent }) => textContent)).not.toContain('Volunteers')
  await userEvent.click(screen.getByRole('option', { name: 'Bridge' }))

  // The pick outlives the refusal: the second press on Add sends Bridge again without choosing it
  // anew.
  tenant.reply('AddUserToGroup', { error: 'The bridge is full', times: 1 })
  await press('Add')
  await screen.findByText('The bridge is full')
  await press('Add')
  await screen.findByRole('button', { name: 'Remove Bridge' })
  // Bridge has id 2 and is appended, so `[1, 5]` becomes `[1, 5, 2]`.
  expect(member.groupIds).toEqual([1, 5, 2])

  tenant.reply('RemoveUserFromGroup', { error: 'Nobody leaves the bridge', times: 1 })
  await press('Remove Bridge')
  await screen.findByText('Nobody leaves the bridge')
  await press('Remove Bridge')
  await waitFor(() => expect(member.groupIds).toEqual([1, 5]))
  expect(screen.queryByRole('button', { name: 'Remove Bridge' })).toBeNull()
  // the reason goes with the next try
  expect(screen.queryByText('Nobody leaves the bridge')?.closest('[data-leaving]')).not.toBeNull()
})

/**
 * Gives a confirmed address that is neither primary nor shown; `marks` is spread last and so wins
 * over these defaults.
 */
const email = (id: number, address: string, marks: Partial<Member['emails'][number]> = {}) => ({
  ...{ id, address, valid: true, primary: false, showInProfile: false },
  ...marks,
})

test('any text becomes an address, and stays in the field until it is one', async () => {
  const { tenant, member } = await openAccount(2)
  const field = screen.getByRole('textbox', { name: 'Email addresses' })
  await userEvent.type(field, 'ben@home')
  expect(screen.getByRole('button', { name: 'Add' })).toBeTruthy()
  await userEvent.type(field, '@sea')
  // A second @ takes the button away, yet Enter still submits the form, as `add` only asks for
  // text that isn't blank.
  expect(screen.queryByRole('button', { name: 'Add' })).toBeNull()

  tenant.reply('AddNewEmail', { error: 'Not now', times: 1 })
  await userEvent.keyboard('{Enter}')
  await screen.findByText('Not now')
  expect(field).toHaveProperty('value', 'ben@home@sea')
  // The second try starts only after the first is over, so that the two don't overlap.
  await waitFor(() => expect(screen.queryByText('Adding the address...')).toBeNull())
  await userEvent.keyboard('{Enter}')
  await screen.findByRole('row', { name: /ben@home@sea/ })
  expect(field).toHaveProperty('value', '')
  expect(member.emails.at(-1)).toMatchObject({ address: 'ben@home@sea', valid: false })
})

test('an address can be used once it is confirmed, also after a look elsewhere', async () => {
  const { tenant, rerender, member } = await openAccount(1, {
    emails: [email(901, 'a@sea.example', { primary: true }), email(902, 'b@sea.example', { valid: false })],
  })
  // Finds the row again at each call, because the rerender below replaces its elements.
  const row = () => within(screen.getByRole('row', { name: /b@sea.example/ }))
  const isLocked = (name: RegExp) => row().getByRole('switch', { name }).matches(':disabled')
  expect([isLocked(/Notify/), isLocked(/Show/)]).toEqual([true, true])

  tenant.reply('ValidateUserEmailAddress', { error: 'Ask them first', times: 1 })
  await userEvent.click(row().getByRole('button', { name: 'Confirm' }))
  const dialog = within(await screen.findByRole('dialog'))
  await userEvent.click(await dialog.findByRole('button', { name: 'Confirm' }))
  await dialog.findByText('Ask them first')
  await userEvent.click(dialog.getByRole('button', { name: 'Confirm' }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

  // Unmounting drops the row's own memory of the confirmation. The switches are read right after
  // the remount, so they must be unlocked by the profile itself and at once.
  rerender(null)
  rerender(<Account />)
  expect([isLocked(/Notify/), isLocked(/Show/)]).toEqual([false, false])
  await userEvent.click(row().getByRole('switch', { name: /Notify/ }))
  // Turning on the second address moves the mark from `[true, false]` to `[false, true]`. Removal
  // then changes sides: the new primary address loses its button and the old one gains it.
  await waitFor(() => expect(member.emails.map(({ primary }) => primary)).toEqual([false, true]))
  expect(screen.queryByRole('button', { name: 'Remove b@sea.example' })).toBeNull()
  expect(screen.getByRole('button', { name: 'Remove a@sea.example' })).toBeTruthy()
})
