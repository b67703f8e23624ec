/*
 * Draws the group mapping tab against a made-up tenant with one group of each type, and follows
 * what is asked of the server as well as what is shown. Several tests let a request fail once and
 * then repeat it, to see that the message appears and that the second try goes through. Others
 * change the tenant behind the client's back, to see which news reaches the list and by which way.
 */
import { createEvent, fireEvent, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createGroup } from 'tenant/src/data/groups'
import { createTenant } from 'tenant/src/tenant'
import { answerWith } from 'tests/answerWith'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { announceReturn } from '~/graphql/client/websocket/transports'
import GroupMapping from '.'

/**
 * The name goes into the pattern unescaped, so special characters need care: "Cooks [CLONE]" is
 * looked for as "Cooks .CLONE.".
 */
const rowOf = (name: string) => screen.findByRole('button', { name: new RegExp(`^${name} \\(ID:`) })
/**
 * Names in the order drawn, cut off at the first " (". It doesn't wait, which is why the tests
 * poll it.
 */
const rows = () => screen.queryAllByText(/\(ID:/).map(({ textContent }) => textContent!.replace(/ \(.*/, ''))
const press = async (name: string | RegExp) => userEvent.click(await screen.findByRole('button', { name }))
const dialog = () => within(screen.getByRole('dialog'))

/**
 * The default tenant is made anew at each call. Its groups are replaced before the drawing, with
 * ids 1 to 4, so that the tests know names, types and order.
 */
function open({ userId = 1, tenant = createTenant() } = {}) {
  tenant.data.groups = [
    createGroup(1, 'Crew', 'system'),
    createGroup(2, 'Anglers', 'local'),
    createGroup(3, 'Cooks', 'userAttributes'),
    createGroup(4, 'Pilots', 'sync', { sync: { syncSettingId: 7, groupDN: 'CN=Pilot', isOUGroup: false } }),
  ]
  const drawn = renderWithTenant(<GroupMapping />, { tenant, userId })
  // The inputs of the group queries in the order sent; other requests have no `GetGroups` and drop
  // out as empty arrays.
  const asked = () => drawn.sent.flatMap(({ GetGroups }) => (GetGroups as { input: object } | undefined)?.input ?? [])
  return { ...drawn, asked }
}

test('the filters start as they are sent, and each change of them sends one question', async () => {
  const { asked } = open()
  await rowOf('Crew')
  await userEvent.click(screen.getByRole('switch', { name: 'More filters' }))
  const type = (name: string) => screen.getByRole<HTMLInputElement>('checkbox', { name })
  await userEvent.click(type('Local'))
  expect(type('All').checked).toBe(false)
  // Without a chosen order the groups come from id 4 down to 1; Anglers, the local one, is
  // missing.
  await expect.poll(rows).toEqual(['Pilots', 'Cooks', 'Crew'])
  await userEvent.click(type('All'))
  expect(type('Local').checked).toBe(true)
  // With everything ticked, "All" clears every type. No types means no groups, not an unfiltered
  // list.
  await userEvent.click(type('All'))
  expect(type('System').checked).toBe(false)
  await expect.poll(rows).toEqual([])
  await screen.findByText('No results')
  await userEvent.click(type('System'))
  await userEvent.click(type('Synchronised'))
  await userEvent.type(screen.getByRole('textbox', { name: 'Filter groups' }), 'cre')
  await expect.poll(rows).toEqual(['Crew'])

  const all = ['local', 'sync', 'user_attributes', 'system']
  // Seven questions for the first drawing and six changes: the three typed letters make a single
  // one. System was ticked before Synchronised, yet 'sync' is sent first, as the types keep a
  // fixed order.
  expect(asked()).toEqual(
    [
      { groupTypes: all },
      { groupTypes: ['sync', 'user_attributes', 'system'] },
      { groupTypes: all },
      { groupTypes: [] },
      { groupTypes: ['system'] },
      { groupTypes: ['sync', 'system'] },
      { groupTypes: ['sync', 'system'], searchValue: 'cre' },
    ].map((input) => ({ searchValue: '', ...input })),
  )
})

test('the chosen order stays while the filters are hidden, and in a search', async () => {
  open()
  await expect.poll(rows).toEqual(['Pilots', 'Cooks', 'Anglers', 'Crew'])
  const filters = screen.getByRole('switch', { name: 'More filters' })
  await userEvent.click(filters)
  await userEvent.click(screen.getByRole('combobox'))
  await userEvent.click(screen.getByRole('option', { name: 'Name ascending' }))
  await expect.poll(rows).toEqual(['Anglers', 'Cooks', 'Crew', 'Pilots'])
  // Hides the filters and shows them again, which unmounts the box; the order has to come back
  // from the shared state.
  await userEvent.click(filters)
  await userEvent.click(filters)
  expect(screen.getByRole('combobox').textContent).toBe('Name ascending')
  await userEvent.type(screen.getByRole('textbox', { name: 'Filter groups' }), 'o')
  // Both names contain an "o". In the server's own order Pilots would stand first, so this also
  // proves that the sorting was kept.
  await expect.poll(rows).toEqual(['Cooks', 'Pilots'])
})

/**
 * The actions that each type of group offers.
 */
const forEach = ['Email group data', 'Rooms', 'View plugins']
// Pilots comes twice: member 3 is no super administrator and so lacks "Run sync".
test.each([
  ['Crew', 1, [...forEach, 'View members']],
  ['Anglers', 1, [...forEach, 'Edit group', 'Manage members', 'Clone group', 'Delete group']],
  ['Cooks', 1, [...forEach, 'Edit group', 'View members', 'Clone group', 'Delete group']],
  ['Pilots', 1, [...forEach, 'Run sync', 'Edit group', 'View members', 'Delete group']],
  ['Pilots', 3, [...forEach, 'Edit group', 'View members', 'Delete group']],
])('the row of %s offers member %i what fits the type of the group', async (name, userId, actions) => {
  open({ userId })
  const row = await rowOf(name)
  await userEvent.click(screen.getByText(new RegExp(`^${name} `)))
  expect(row.getAttribute('aria-expanded')).toBe('true')
  // The footer is found through the button that controls it, which keeps the buttons of other rows
  // and of the filters out of the count.
  const area = document.getElementById(
    screen.getByRole('button', { name: 'Show less' }).getAttribute('aria-controls')!,
  )!
  const offered = () => within(area).getAllByRole('button')
  await expect
    .poll(() =>
      offered()
        .map(({ textContent }) => textContent)
        .sort(),
    )
    .toEqual([...actions].sort())
})

test('of a synchronised group the members are only shown, and its own directory is run', async () => {
  const { sent, history } = open()
  await userEvent.click(await screen.findByText(/^Pilots/))
  await press('View members')
  await expect.poll(() => sent).toContainEqual({ GetGroupMembers: { input: { groupId: 4, searchValue: '' } } })
  // The members of a synchronised group can be looked at but not added to.
  expect(dialog().queryByRole('button', { name: 'Add members' })).toBeNull()
  await userEvent.click(dialog().getByText('Close'))
  await userEvent.click(screen.getByText('Run sync'))
  await userEvent.click(await screen.findByText('Take me there'))
  // The 7 is the `syncSettingId` given to Pilots in `open`, so the link leads to the group's own
  // directory.
  await expect.poll(() => history.location.search).toBe('?syncSettingId=7')
})

test('a copy of a group by rules gets its rules', async () => {
  const { tenant } = open()
  const userAttributes = [{ name: 'job_title', value: ['Cook'] }]
  tenant.data.groups[2]!.userAttributes = userAttributes
  await userEvent.click(await screen.findByText(/^Cooks/))
  await press('Clone group')
  await screen.findByDisplayValue('Cooks [CLONE]')
  await userEvent.click(dialog().getByText('Settings'))
  await userEvent.click(dialog().getByText('Confirm'))
  await rowOf('Cooks .CLONE.')
  // The copy is the last group in the tenant, and must carry the rules as well as the new name.
  expect(tenant.data.groups.at(-1)).toMatchObject({ name: 'Cooks [CLONE]', userAttributes })
})

test('a group is deleted once the server agrees, and its row goes at once', async () => {
  const { tenant } = open()
  await userEvent.click(await screen.findByText(/^Anglers/))
  tenant.reply('DeleteGroup', { error: 'The sea is rough', times: 1 })
  await press('Delete group')
  await screen.findByText('Are you sure you want to delete Anglers?')
  // The first confirmation meets the error: the dialog stays with the message, and all four groups
  // are still there.
  await press('Confirm')
  await dialog().findByText('The sea is rough')
  expect(tenant.data.groups).toHaveLength(4)
  // Reading the list fails from here on, so the row can't vanish through a new read; the client
  // has to take it out by itself.
  tenant.reply('GetGroups', { error: 'away' })
  await press('Confirm')
  await expect.poll(rows).toEqual(['Pilots', 'Cooks', 'Crew'])
  expect(tenant.data.groups).toHaveLength(3)
})

// Deleting what is already gone counts as done and closes the dialog, while saving it is refused
// with a message. The row goes either way.
test.each([
  ['delete', 'Delete group', 'Confirm', null],
  ['save', 'Edit group', 'Save group', 'There is no such group'],
])('a group that somebody else has deleted goes after a try to %s it', async (_, action, button, refusal) => {
  const { tenant } = open()
  await userEvent.click(await screen.findByText(/^Anglers/))
  await press(action)
  const confirm = await screen.findByRole('button', { name: button })
  // Taken away after the dialog has opened and without an event, so the client learns of it from
  // the answer to its own request.
  tenant.data.groups = tenant.data.groups.filter(({ name }) => name !== 'Anglers')
  await userEvent.click(confirm)
  if (refusal) await dialog().findByText(refusal)
  else await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  await expect.poll(rows).toEqual(['Pilots', 'Cooks', 'Crew'])
})

test('a change by others shows without a question, and leaves what is open', async () => {
  const { tenant, asked } = open()
  await userEvent.click(await screen.findByText(/^Anglers/))
  const { appId, id } = { appId: tenant.data.appSettings.vapp_id, id: 2 }
  // The event carries the whole change: new name and count appear in the same row, which stays
  // open, and the list has been asked for just once.
  tenant.events.publish('groupUpdated', { id, appId, name: 'Divers', type: 'local', memberCount: 12 })
  await screen.findByText('12 members')
  expect((await rowOf('Divers')).getAttribute('aria-expanded')).toBe('true')
  expect(asked()).toHaveLength(1)

  // Changed without an event, so the new name can't show until the announced return makes the list
  // be read again.
  tenant.data.groups[0]!.name = 'Officers'
  announceReturn() // from an outage, in which nobody has heard of it
  await rowOf('Officers')
})

test('a list that could not be read says so, and can be read again', async () => {
  const tenant = createTenant()
  tenant.reply('GetGroups', { error: 'The sea is rough', times: 1 })
  open({ tenant })
  await screen.findByText('The sea is rough')
  // A failed read mustn't pass for a tenant without groups.
  expect(screen.queryByText('No groups yet')).toBeNull()
  await press('Try again')
  await rowOf('Crew')
})

test('a report is confirmed once the server has taken it', async () => {
  const { tenant, sent } = open()
  await userEvent.click(await screen.findByText(/^Crew/))
  // Used up by the first confirmation; the second one gets the answer set below it.
  tenant.reply('GetGroupReport', { error: 'No mail today', times: 1 })
  answerWith(tenant, 'GetGroupReport', false)
  await press('Email group data')
  await press('Confirm')
  await screen.findByText('No mail today')
  await press('Confirm')
  await screen.findByText(/The report is being written/)
  expect(sent.at(-1)).toMatchObject({ GetGroupReport: { input: { groupId: 1 } } })
})

test('super administrators alone find the way to index all groups anew', async () => {
  const { tenant, sent, unmount } = open()
  await rowOf('Crew')
  const title = () => screen.getByRole('heading', { name: 'Groups', level: 3 })
  // The event is fired again at each attempt until a dialog is there, since one fired too early
  // would be lost.
  await waitFor(() => {
    fireEvent.contextMenu(title())
    screen.getByRole('dialog')
  })
  tenant.reply('ReindexGroups', { error: 'The sea is rough', times: 1 })
  await press('Confirm')
  await screen.findByText('The sea is rough')
  await press('Confirm')
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  // The refused try and the accepted one have both reached the server.
  expect(sent.filter((each) => 'ReindexGroups' in each)).toHaveLength(2)
  // Without this the first drawing would stay in the document and the heading would be found
  // twice.
  unmount()

  open({ userId: 3 })
  await rowOf('Crew')
  // Made by hand so that it can be asked afterwards: not prevented means that the browser's own
  // menu still opens for this user.
  const click = createEvent.contextMenu(title())
  fireEvent(title(), click)
  expect(click.defaultPrevented).toBe(false)
  expect(screen.queryByRole('dialog')).toBeNull()
})
