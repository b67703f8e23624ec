/*
 * Tests the dialogs for a group's members and rooms against a made-up tenant. A test first alters
 * the tenant's records or replies, then opens a dialog through a button and compares what is shown
 * with what the tenant holds. Replies with an error make an operation fail, which shows what the
 * dialogs keep on the client when the server can't be read or refuses a change.
 */
import { fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { fetchPicker } from '~/_components/AutoComplete/AutoComplete'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
// so that no test waits for its code
import '../GroupMembersModalBody'
import '../GroupRoomsModalBody'

// Runs once before the tests, so that the time it takes isn't taken from the waits within them.
beforeAll(fetchPicker)

/** "Volunteers", who are chosen by hand. */
const groupId = 5

interface OpenProps {
  type: ModalTypes
  isReadOnly?: boolean
}
/**
 * openModal comes from a hook, so a component has to fetch it; the tests reach it through this
 * button.
 */
function Open({ type, isReadOnly }: OpenProps) {
  const { openModal } = useModal()
  const open = () => openModal(type, { title: 'Dialog', permanent: true }, { groupId, isReadOnly })
  return (
    <button type="button" onClick={open}>
      open
    </button>
  )
}

/**
 * Resolves only when the Close button is there, so that callers can look for the dialog's content
 * right away.
 */
async function open(props: OpenProps, tenant: Tenant) {
  const { sent } = renderWithTenant(<Open {...props} />, { tenant })
  await userEvent.click(screen.getByText('open'))
  await screen.findByRole('button', { name: 'Close' }, { timeout: 5000 })
  return { sent }
}

/**
 * Waits for the button to appear. The query rejects when several match, so the name must fit a
 * single button at that moment.
 */
const press = async (name: string | RegExp) => fireEvent.click(await screen.findByRole('button', { name }))
/**
 * The labels of the remove buttons in document order, or an empty array where nothing can be
 * removed. It doesn't wait, so the list must have settled before the call.
 */
const removals = () => screen.queryAllByRole('button', { name: /^Remove / }).map((button) => button.ariaLabel)
/**
 * Types a name into the picker and takes the option of that name. The option is awaited for up to
 * two seconds, as it comes only after the text has changed.
 */
async function pick(name: string) {
  const field = await screen.findByRole('combobox')
  fireEvent.focus(field)
  fireEvent.change(field, { target: { value: name } })
  fireEvent.click(await screen.findByRole('option', { name }, { timeout: 2000 }))
}

/** A group of two. */
async function openMembers() {
  const tenant = createTenant()
  const { members } = tenant.data
  // The members with ids 1 and 2 are put into the group and the others into none, which gives the
  // "2 members" awaited below.
  for (const member of members) member.groupIds = member.id < 3 ? [groupId] : []
  await open({ type: ModalTypes.groupMembers }, tenant)
  await screen.findByText('2 members')
  const names = members.map(({ displayName }) => displayName) as [string, string, string, string]
  // A function rather than a list, since it has to read the tenant's records afresh after each
  // change.
  return { tenant, names, ids: () => members.filter((each) => each.groupIds.includes(groupId)).map(({ id }) => id) }
}

test('who is taken out of a group stays listed until the server agrees, and can come again', async () => {
  const { tenant, names, ids } = await openMembers()
  const ben = names[1]
  await press(`Remove ${ben}`)
  // Only the first attempt fails. The question stays open with the error, so the second Confirm
  // can try again and succeed.
  tenant.reply('RemoveUserFromGroup', { error: 'The tide is out', times: 1 })
  await press('Confirm')
  await screen.findByText('The tide is out')
  expect(screen.getByText(ben)).toBeTruthy()
  await press('Confirm')
  await screen.findByText('1 member')
  expect(ids()).toEqual([1])

  // The picker leaves out the members it knows of, so that he can be picked shows that he is no
  // longer among them.
  await press('Add members')
  await pick(ben)
})

test('who was found by a search and taken out is gone from both lists, though none can be read again', async () => {
  const { tenant, names, ids } = await openMembers()
  const filter = screen.getByRole('textbox', { name: 'Filter' })
  await userEvent.type(filter, names[1])
  await screen.findByText('1 member')
  expect(removals()).toEqual([`Remove ${names[1]}`])
  // From here on the list can't be read, so the rows and counts below must come from what the
  // removal itself changes on the client: first the filtered list, then the whole one.
  tenant.reply('GetGroupMembers', { error: 'Away' })
  await press(`Remove ${names[1]}`)
  await press('Confirm')
  await screen.findByText('No results')
  await userEvent.clear(filter)
  await screen.findByText('1 member')
  expect([removals(), ids()]).toEqual([[`Remove ${names[0]}`], [1]])
})

test('who could not be added stays picked, and the next are picked in an empty field', async () => {
  const { tenant, names, ids } = await openMembers()
  await press('Add members')
  await pick(names[2])
  // The failed addition must leave the pick in place, as the next press adds the same person
  // without picking again.
  tenant.reply('AddUserToGroup', { error: 'The sea is rough', times: 1 })
  await press('Add to the group')
  await screen.findByText('The sea is rough')
  await screen.findByText('2 members')
  // Holds the answer back until answer() is called, which leaves time to look at the dialog while
  // the addition is under way.
  const answer = tenant.hold('AddUserToGroup')
  await press('Add to the group')
  await expect.poll(() => screen.getByRole('combobox').closest('[inert]')).not.toBeNull()
  expect(screen.getByRole('textbox', { name: 'Filter' }).closest('[inert]')).toBeNull() // the list can be searched meanwhile
  answer()
  await screen.findByText(/^Saved/)
  expect(screen.queryByText('The sea is rough')).toBeNull()
  expect(document.activeElement).toBe(screen.getByRole('combobox'))
  expect(ids()).toEqual([1, 2, 3])

  // Two picks at once take the path that sends a list of ids; the single pick above took the
  // other. Three members and these two make five.
  await pick(names[3])
  await pick(tenant.data.members[4]!.displayName)
  await press('Add to the group')
  await screen.findByText('5 members')
  expect(ids()).toEqual([1, 2, 3, 4, 5])

  // A pick that hasn't been added counts as unsaved, so Close asks before the dialog goes.
  await pick(tenant.data.members[5]!.displayName)
  await press('Close')
  await screen.findByText('Unsaved Content')
  await press('Confirm')
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
})

test('a group that isn’t filled by hand only shows its members, and says when it can’t', async () => {
  const tenant = createTenant()
  tenant.reply('GetGroupMembers', { error: 'Away', times: 1 })
  await open({ type: ModalTypes.groupMembers, isReadOnly: true }, tenant)
  await screen.findByText('Away')
  expect(screen.queryByText(/members/)).toBeNull()
  await press('Try again')
  await screen.findByText(/members$/)
  expect(removals()).toEqual([])
  expect(screen.queryByRole('button', { name: 'Add members' })).toBeNull()
})

test('a room that the group was just given reads so, though the group can’t be read again', async () => {
  const tenant = createTenant()
  // The gap passes over the room at index 2, so `third` is the fourth room of the tenant.
  const [harbour, second, , third] = tenant.data.rooms
  for (const room of tenant.data.rooms) Object.assign(room, { groupIds: [], ownerGroupIds: [] })
  harbour!.groupIds = [groupId]
  await open({ type: ModalTypes.groupRooms }, tenant)
  // Climbs from the name to its row, a direct child of the element with data-rows, so that the
  // badge of another room can't be read by mistake.
  const ownershipOf = (name: string) => {
    const row = screen.getByText(name).closest<HTMLElement>('[data-rows] > *')!
    return within(row).getByText(/Member|Owner/).textContent
  }
  await screen.findByText('1 room')
  expect(ownershipOf(harbour!.name)).toBe('Member')

  await press('Link rooms')
  await userEvent.click(screen.getByRole('tab', { name: 'Owner' }))
  await pick(second!.name)
  // With the group unreadable, the Owner badge can only come from what the linking changed on the
  // client.
  tenant.reply('GetGroup', { error: 'Away' })
  await press('Link')
  await screen.findByText('2 rooms')
  expect(ownershipOf(second!.name)).toBe('Owner')
  expect(second!.ownerGroupIds).toEqual([groupId])
  await userEvent.click(screen.getByRole('tab', { name: 'Member' }))
  await pick(third!.name)
  await press('Link')
  await screen.findByText('3 rooms')
  expect(ownershipOf(third!.name)).toBe('Member')

  await press(`Remove ${harbour!.name}`)
  await press('Confirm')
  await screen.findByText('2 rooms')
  // Of the two rooms left, the filter finds one, and the count follows what was found.
  await userEvent.type(screen.getByRole('textbox', { name: 'Filter' }), second!.name)
  await screen.findByText('1 room')
  expect(removals()).toEqual([`Remove ${second!.name}`])
})
