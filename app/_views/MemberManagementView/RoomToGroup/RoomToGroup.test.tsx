/*
 * Plays through linking and unlinking groups against a simulated tenant. Most tests start with
 * openRoom, which gives the first room a known set of links and picks it, then compare what is on
 * the page with what the tenant holds. Replies are refused or held back to see what stays on the
 * page meanwhile.
 */
import { act, fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { fetchPicker } from '~/_components/AutoComplete/AutoComplete'
import RoomToGroup from '.'

beforeAll(fetchPicker)

/**
 * The text is set in one change rather than typed, and the option must bear exactly the name
 * given.
 */
async function pick(field: string, name: string) {
  const input = await screen.findByRole('combobox', { name: field })
  fireEvent.focus(input)
  fireEvent.change(input, { target: { value: name } })
  fireEvent.click(await screen.findByRole('option', { name }))
}
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))
const isListed = (name: RegExp) => screen.queryByText(name) !== null
/**
 * Climbs from the group's name to the row that holds it, so that a role is looked for in this row
 * alone. It throws if the group is not listed.
 */
const row = (name: RegExp) => within(screen.getByText(name).closest<HTMLElement>('[data-rows] > *')!)

async function openRoom(tenant = createTenant()) {
  const [room] = tenant.data.rooms
  // Group 4, the Race committee, is a member here and group 5, the Volunteers, an owner.
  Object.assign(room!, { groupIds: [4], ownerGroupIds: [5] })
  const { sent, ...rest } = renderWithTenant(<RoomToGroup />, { tenant })
  // A function, since the requests sent grow while a test runs.
  const readings = () => sent.filter((each) => 'GetGroupsByRoomId' in each).length
  await screen.findByRole('combobox', { name: /room/ })
  // Nothing may be read before a room is chosen.
  expect(readings()).toBe(0)
  await pick('Choose a room to see its groups', room!.name)
  return { ...rest, room: room!, tenant, readings }
}

test('a refused link leaves what was picked, and a new one shows what it makes of the members, without taking the focus from elsewhere', async () => {
  const { tenant, room } = await openRoom()
  await screen.findByText(/^Race committee \(/)
  expect(row(/^Race committee \(/).getByText('Member')).toBeTruthy()
  expect(row(/^Volunteers/).getByText('Owner')).toBeTruthy()

  await pick('Groups', 'Race committee')
  await userEvent.click(screen.getByRole('tab', { name: 'Owner' }))
  tenant.reply('AddRoomToGroups', { error: 'The sea is rough', times: 1 })
  await press('Link')
  await screen.findByText('The sea is rough')
  // The refused request must have changed nothing on the tenant.
  expect(room.ownerGroupIds).toEqual([5])

  const link = async () => userEvent.click(await screen.findByRole('button', { name: 'Link' }))
  await link()
  await row(/^Race committee \(/).findByText('Owner')
  // Linking a member as owner moves it: 4 leaves groupIds and joins 5 among the owners.
  expect(room).toMatchObject({ groupIds: [], ownerGroupIds: [5, 4] })
  await expect.poll(() => screen.queryByText('Link')).toBeNull()
  expect(document.activeElement).toBe(screen.getByRole('combobox', { name: 'Groups' }))

  await pick('Groups', 'Bridge')
  // Holds the answer back, which leaves time to move the focus while the link is under way.
  const answer = tenant.hold('AddRoomToGroups')
  await link()
  const elsewhere = screen.getByRole('combobox', { name: /room/ })
  act(() => elsewhere.focus())
  answer()
  await expect.poll(() => screen.queryByText('Link')).toBeNull()
  // The fresh picker may take the focus only if it has not been moved elsewhere.
  expect(document.activeElement).toBe(elsewhere)
})

test('what was picked for one room is not linked to the next', async () => {
  const { tenant } = await openRoom()
  const next = tenant.data.rooms[1]!
  next.groupIds = [2]
  await pick('Groups', 'Race committee')
  await userEvent.click(screen.getByRole('tab', { name: 'Owner' }))
  await screen.findByRole('button', { name: 'Link' })
  await pick('Choose a room to see its groups', next.name)
  await screen.findByText(/^Bridge/)
  // The new room's key discards the picked group and the toggle with the old form.
  expect(screen.queryByRole('button', { name: 'Link' })).toBeNull()
  expect(screen.getByRole('tab', { name: 'Owner' }).ariaSelected).toBe('false')
})

test('a group stays listed until the server has unlinked it, and no longer', async () => {
  const { tenant, room } = await openRoom()
  await screen.findByText(/^Race committee \(/)
  await press('Remove Race committee')
  tenant.reply('RemoveRoomFromGroup', { error: 'The tide is out', times: 1 })
  const dialog = within(await screen.findByRole('dialog'))
  await userEvent.click(await dialog.findByRole('button', { name: 'Confirm' }))
  await dialog.findByText('The tide is out')
  // The row must not vanish ahead of the server's consent.
  expect(isListed(/^Race committee \(/)).toBe(true)

  // From here on each reading of the list fails, so the row can only go because the unlinking
  // itself removes it, not because a new list arrives.
  tenant.reply('GetGroupsByRoomId', { error: 'Away' })
  await userEvent.click(dialog.getByRole('button', { name: 'Confirm' }))
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  expect(isListed(/^Race committee \(/)).toBe(false)
  expect(isListed(/^Volunteers/)).toBe(true)
  expect(room.groupIds).toEqual([])
})

test('what hundreds of others change is read once, and nothing more after the tab has been left', async () => {
  const { tenant, room, readings, unmount } = await openRoom()
  await screen.findByText(/^Race committee \(/)
  const { vapp_id: appId } = tenant.data.appSettings
  const tellAll = () =>
    act(async () => {
      // One event for each group, all at once, though the change concerns a single room.
      for (const { id, name, type } of tenant.data.groups)
        tenant.events.publish('groupUpdated', { id, name, type, appId })
    })
  const before = readings()
  room.groupIds = [2]
  await tellAll()
  await screen.findByText(/^Bridge/)
  await expect.poll(() => isListed(/^Race committee \(/)).toBe(false)
  // The whole burst may cost one reading.
  expect(readings()).toBe(before + 1)

  await tellAll()
  unmount()
  // The tab was left with a reload still due; half a second gives it time to show up if it was not
  // cancelled.
  await new Promise((done) => setTimeout(done, 500))
  expect(readings()).toBe(before + 1)
})
