/*
 * Runs the group dialog against a simulated tenant, from the opening click to what the tenant has
 * stored afterwards. Each test calls open, which renders the dialog and returns helpers bound to
 * it, and then compares stored groups or sent operations. Failures are arranged by giving the
 * tenant a prepared reply for one operation.
 */
import { screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createGroup, type Group } from 'tenant/src/data/groups'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { fetchPicker } from '~/_components/AutoComplete/AutoComplete'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'

// much code, which is fetched when first drawn
beforeAll(() => Promise.all([import('.'), fetchPicker()]), 60_000)

/**
 * The dialog is opened through useModal, as the app does it; a body without a group leads to a new
 * one.
 */
function Opener(body: { group?: { id: number } }) {
  const { openModal } = useModal()
  return (
    <button
      type="button"
      onClick={() => openModal(ModalTypes.createEditGroup, { title: 'Group', permanent: true }, body)}
    >
      Open
    </button>
  )
}

/** The dialog of this group, or of a new one. */
async function open(group?: Partial<Group>, tenant = createTenant()) {
  // The group is added before rendering, so the dialog can read it from the tenant by its id, 99.
  // It goes last in the list, which a later test relies on.
  if (group) tenant.data.groups.push(createGroup(99, 'Pier', group.type ?? 'userAttributes', group))
  const page = renderWithTenant(<Opener group={group && { id: 99 }} />, { tenant })
  const user = userEvent.setup()
  await user.click(screen.getByText('Open'))
  const dialog = within(await screen.findByRole('dialog', { name: 'Group' }))
  const name = await dialog.findByRole<HTMLInputElement>('textbox', { name: 'Group name' })
  // Clearing leaves the field focused, and paste goes to whatever has the focus. The text arrives
  // in one step, which differs from typing key by key.
  const write = async (field: HTMLElement, text: string) => {
    await user.clear(field)
    await user.paste(text)
  }
  const press = async (name: string) => user.click(await dialog.findByRole('button', { name }))
  const choose = async (field: HTMLElement, option: string | RegExp) => {
    await user.click(field)
    // Options are looked for on the whole screen, not just within the dialog.
    await user.click(await screen.findByRole('option', { name: option }))
  }
  const find = (name: string) => tenant.data.groups.filter((each) => each.name === name)
  // Only profile rules have such a text field, so event and training rules don't appear in this
  // list.
  const values = () =>
    dialog.queryAllByRole<HTMLInputElement>('textbox', { name: /^Accepted/ }).map(({ value }) => value)
  const expectClosed = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  return { ...page, tenant, user, dialog, name, write, press, choose, find, values, expectClosed }
}
const rule = (name: string, ...value: string[]) => ({ name, value })

test('a change of the name alone leaves all else to the server, though the profile’s form can’t be read', async () => {
  const tenant = createTenant()
  tenant.reply('GetForm', { error: 'The sea is rough' })
  const userAttributes = [
    rule('job_title', 'Cook', 'Pilot'),
    rule('gone', 'x'),
    rule('training', '1'),
    rule('event', '0'),
    rule('first_name', ''),
  ]
  const { getGroup } = tenant.rootValue
  // Only the reply is changed: the spread makes a copy, so the tenant's stored rules remain arrays
  // to compare with.
  tenant.rootValue.getGroup = (...request) => {
    const group = getGroup(...request)
    return { ...group, userAttributes: JSON.stringify(group.userAttributes) as never } // as some servers send it
  }
  const { dialog, name, user, press, find, values, sent, expectClosed } = await open({ userAttributes }, tenant)
  // Three of the five rules are profile fields. The two values of the first are joined by a comma,
  // and the unknown field "gone" keeps its value.
  expect(values()).toEqual(['Cook,Pilot', 'x', ''])
  dialog.getByText('job_title')
  // The training rule stores only "1"; the name of the course has to be fetched, hence the wait.
  await dialog.findByText(tenant.data.rooms[0]!.name)
  await user.type(name, ' 9')
  await press('Save group')
  await expectClosed()
  // The first rule still holds two separate values. Had the form sent its rules, they would have
  // come as the single text "Cook,Pilot".
  expect(find('Pier 9')).toMatchObject([{ userAttributes }])
  expect(sent.filter((operation) => 'UpdateGroup' in operation)).toEqual([])
})

test('a group by rules is made once all of them are complete, and stays as written when it is refused', async () => {
  const { tenant, dialog, name, user, write, press, choose, find, expectClosed } = await open()
  // The save button is there only while the form can be saved, so its presence is the measure.
  const canSave = () => !!dialog.queryByRole('button', { name: 'Save group' })
  await write(name, 'Night watch')
  await choose(dialog.getByRole('combobox'), 'Member attributes')
  // There is a name, but a group by rules needs at least one rule.
  expect(canSave()).toBe(false)
  await press('Add a rule')
  await choose(dialog.getByRole('combobox', { name: 'Profile field' }), /job_title/)
  await write(dialog.getByRole('textbox', { name: /^Accepted/ }), 'Cook,Pilot')
  await waitFor(() => expect(canSave()).toBe(true))

  await press('Add a rule')
  const second = within(dialog.getByRole('group', { name: 'Rule 2' }))
  // One incomplete rule is enough to block saving, though the first is complete.
  expect(canSave()).toBe(false)
  await choose(second.getByRole('combobox', { name: 'Profile field' }), /first_name/)
  await write(second.getByRole('textbox', { name: /^Accepted/ }), '7')
  await waitFor(() => expect(canSave()).toBe(true))
  await user.click(second.getByRole('radio', { name: 'Attended event' }))
  // The "7" belonged to the profile field. Changing the kind empties the rule, so it isn't taken
  // for an event's id.
  expect(canSave()).toBe(false)
  await user.click(second.getByRole('button', { name: 'Remove' }))

  // Refused once only, so the same dialog can save at the second try.
  tenant.reply('CreateGroup', { error: 'The sea is rough', times: 1 })
  await press('Save group')
  await dialog.findByText('The sea is rough')
  // A double click must not make two groups: the array below has one entry, and toMatchObject
  // compares lengths as well.
  await user.dblClick(dialog.getByRole('button', { name: 'Save group' }))
  await expectClosed()
  expect(find('Night watch')).toMatchObject([{ userAttributes: [rule('job_title', 'Cook,Pilot')] }])
})

test('only 800 values can be saved, counting what is sent', async () => {
  // The numbers 0 to 799 in one text: a single rule that holds exactly the limit.
  const many = Array.from({ length: 800 }, (_, number) => `${number}`).join(',')
  const { dialog, user, press, find, expectClosed } = await open({ userAttributes: [rule('job_title', many)] })
  const field = dialog.getByRole('textbox', { name: /^Accepted/ })
  await user.type(field, ',a')
  await press('Save group')
  await dialog.findByText(/These rules have 801 values/)
  dialog.getByText('Values in this rule: 801')
  // Both characters have to go. With the comma left at the end, splitting would still give 801
  // parts, the last one empty.
  await user.type(field, '{Backspace}{Backspace}')
  await press('Save group')
  await expectClosed()
  expect(find('Pier')).toMatchObject([{ userAttributes: [rule('job_title', many)] }])
})

test('of a group whose rules can’t be read only the name can be changed', async () => {
  const tenant = createTenant()
  const { getGroup } = tenant.rootValue
  // JSON that breaks off in the middle, so parsing it fails. The stored rules stay intact and can
  // be compared at the end.
  tenant.rootValue.getGroup = (...request) => ({ ...getGroup(...request), userAttributes: '[{"name' as never })
  const userAttributes = [rule('job_title', 'Cook')]
  const { dialog, name, write, press, find, values, expectClosed } = await open({ userAttributes }, tenant)
  await dialog.findByText(/can’t be read/)
  // Neither value fields nor the add button are drawn, so the rules can't be touched.
  expect([values(), dialog.queryByRole('button', { name: 'Add a rule' })]).toEqual([[], null])
  await write(name, 'Mole')
  await press('Save group')
  await expectClosed()
  expect(find('Mole')).toMatchObject([{ userAttributes }])
})

test('a colleague’s rules stay, though they came while the dialog was open', async () => {
  const { tenant, dialog, user, press, find, expectClosed } = await open({
    userAttributes: [rule('job_title', 'Cook')],
  })
  // Happens after the dialog has read the group, so its form doesn't know this rule. The last
  // group is the one that open added.
  tenant.data.groups.at(-1)!.userAttributes!.push(rule('event', '1'))
  await user.type(dialog.getByRole('textbox', { name: /^Accepted/ }), ',Pilot')
  await press('Save group')
  await expectClosed()
  // Both changes survive: the longer value from the dialog and the event rule that was added
  // meanwhile.
  expect(find('Pier')).toMatchObject([{ userAttributes: [rule('job_title', 'Cook,Pilot'), rule('event', '1')] }])
})

test('a new synchronised group needs a directory, whose list can be tried again', async () => {
  const tenant = createTenant()
  const getSyncConfigs = [
    { __typename: 'SyncConfig', id: 7, name: 'Harbour', type: 'ldap', isActive: true },
    { __typename: 'SyncConfig', id: 8, name: 'Fleet', type: 'google', isActive: false },
  ]
  // The first request for the directories fails; the reply set further down serves the second try.
  tenant.reply('GetSyncConfigs', { error: 'The sea is rough', times: 1 })
  const { dialog, name, user, write, press, choose, find, expectClosed } = await open(undefined, tenant)
  await write(name, 'Watch')
  await choose(dialog.getByRole('combobox'), 'Synchronised')
  await write(dialog.getByRole('textbox', { name: 'External identifier (DN)' }), 'CN=Pilot')
  await dialog.findByText('The sea is rough')
  tenant.reply('GetSyncConfigs', { body: { data: { getSyncConfigs } } })
  await press('Try again')
  const sync = await dialog.findByRole('combobox', { name: 'Select sync' })
  // The identifier is filled in, but no directory is chosen yet, so syncSettingId is still 0.
  expect(dialog.queryByRole('button', { name: 'Save group' })).toBeNull()
  await choose(sync, 'Fleet (Inactive)')
  // The label follows the type of the directory: the google one asks for an email, the ldap one
  // for a DN.
  dialog.getByRole('textbox', { name: 'External identifier (Group email)' })
  await choose(sync, 'Harbour (Active)')
  await user.click(dialog.getByRole('tab', { name: 'Security group' }))
  await press('Save group')
  await expectClosed()
  // The identifier was written before the list had loaded and outlives both choices of a
  // directory. isOUGroup is false only because of the tab, as a new group starts as an
  // organisational unit.
  expect(find('Watch')).toMatchObject([{ sync: { syncSettingId: 7, groupDN: 'CN=Pilot', isOUGroup: false } }])
})
