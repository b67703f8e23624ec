/*
 * Opens the members dialog of a room as a given member and checks both what it shows and what ends
 * up in the tenant's data. Most tests act as the room's owner: they change members, add people,
 * and lose and regain a choice. The last one looks on as somebody without rights. They share a
 * helper that resets the members to three, opens the dialog and returns tools for acting on a row.
 */
import { cleanup, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { unpackFor } from 'kits/session-native/luggage'
import { packUnsavedWork } from 'kits/session-native/unsavedWork'
import { tellMembers } from 'tenant/src/resolvers/rooms/roomAccess'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { MembersButton } from '~/_components/Buttons'
import { OnlinePresenceContextProvider } from '~/graphql/hooks/user/OnlinePresenceContext'
import './RoomMembersModalBody' // so that the dialog doesn't wait for its code

/** "Harbour news" belongs to Ben (2). */
const roomId = 1
const ben = 2

/**
 * Reads the parent's text, because the count is a text node of its own behind the label.
 */
const heading = () => screen.getByText('Members of this room').parentElement!.textContent

/**
 * Resolves once Ada's row is there, so callers can use the rows at once. It sets the members to 1,
 * 2 and 3 each time, also when a test opens the dialog twice.
 */
async function openMembers(tenant: Tenant, userId = ben) {
  tenant.data.rooms[0]!.memberIds = [1, 2, 3]
  const { sent, history } = renderWithTenant(
    <OnlinePresenceContextProvider>
      <MembersButton room={{ id: roomId }} />
    </OnlinePresenceContextProvider>,
    { tenant, userId },
  )
  await userEvent.click(screen.getByRole('button', { name: 'Members' }))
  await screen.findByRole('button', { name: /Ada/ })
  // Goes one element up from the name, to reach the menu button and the owner label beside it. It
  // throws if nobody matches, so a bare call serves as an assertion.
  const row = (name: string) => screen.getByRole('button', { name: new RegExp(name) }).parentElement!
  return {
    history,
    row,
    isOwner: (name: string) => within(row(name)).queryByText('Owner') !== null,
    // Ownership is a checkbox in the menu while the other actions are plain items, so the role to
    // look for follows from the wording: 'Room owner' matches, 'Remove from room' doesn't.
    async choose(name: string, action: string | RegExp) {
      await userEvent.click(within(row(name)).getByRole('button', { name: 'More' }))
      await userEvent.click(
        await screen.findByRole(/owner/i.test(`${action}`) ? 'menuitemcheckbox' : 'menuitem', { name: action }),
      )
    },
    // Counts requests by operation name, which is how a test proves that something was not asked
    // or sent.
    countOf: (operation: string) => sent.filter((each) => operation in each).length,
  }
}

test('what the server refuses to change of a member shows as it was, with the reason', async () => {
  const tenant = createTenant()
  const { choose, row, isOwner } = await openMembers(tenant)
  // Keeps the answer back until it is released, which leaves time to see the change on screen
  // before the server has agreed.
  const refuse = tenant.hold('setMemberAsRoomOwner', { error: 'Not today' })
  await choose('Ada', 'Room owner')
  await expect.poll(() => isOwner('Ada')).toBe(true)
  refuse()
  await screen.findByText('Not today')
  // The refusal has to take the early change back, and no success message may have appeared.
  expect(isOwner('Ada')).toBe(false)
  expect(screen.queryByText(/is now an owner/)).toBeNull()
  await choose('Ada', 'Room owner')
  await screen.findByText('Ada Lindqvist is now an owner of this room')

  const refuseAgain = tenant.hold('RemoveMemberFromRoom', { error: 'Nor this' })
  await choose('Chiara', 'Remove from room')
  await expect.poll(() => screen.queryByRole('button', { name: /Chiara/ })).toBeNull()
  refuseAgain()
  await screen.findByText('Nor this')
  // Chiara's row must be back after the refusal, or this throws.
  row('Chiara')
  await choose('Chiara', 'Remove from room')
  await screen.findByText('Chiara Rossi has been removed from this room')
  expect(tenant.data.rooms[0]).toMatchObject({ ownerIds: [2, 1], memberIds: expect.not.arrayContaining([3]) })
  // Three members less Chiara.
  await expect.poll(heading).toBe('Members of this room: 2')
})

test('what members are by a linked group only the group changes, however many groups there are', async () => {
  const tenant = createTenant()
  const { data } = tenant
  const [room] = data.rooms
  const [ada, , chiara] = data.members
  // The two that matter come on the second page.
  const [template] = data.groups
  // The ids run from 100 to 131, so Ada's group 130 and Chiara's group 131 are the last two.
  data.groups = Array.from({ length: 32 }, (_, index) => ({ ...template!, id: 100 + index, name: `Group ${index}` }))
  ada!.groupIds = [130]
  chiara!.groupIds = [131]
  // All groups are linked to the room, but only 130 makes owners. Ada's ownership thus comes from
  // her group, while Chiara is a mere member through hers.
  Object.assign(room!, { ownerIds: [1, 2], ownerGroupIds: [130], groupIds: data.groups.map(({ id }) => id) })

  const { choose, isOwner, countOf } = await openMembers(tenant)
  // Groups aren't asked for on opening; they are needed only when somebody is to be changed.
  expect(countOf('GetGroupsByRoomId')).toBe(0)
  await choose('Ada', 'Room owner')
  await screen.findByText(/^This member is part of an owner group/)
  await choose('Chiara', 'Remove from room')
  await screen.findByText(/^This member is part of a group/)
  // Both changes were turned down before any request went out.
  expect(countOf('setMemberAsRoomOwner') + countOf('RemoveMemberFromRoom')).toBe(0)
  expect(isOwner('Ada')).toBe(true)
  // A group that only makes members doesn't stand in the way of owning the room oneself.
  await choose('Chiara', 'Room owner')
  await expect.poll(() => room!.ownerIds).toEqual([1, 2, 3])
})

test('people who could not be added stay chosen, and the dialog asks before they are lost', async () => {
  const tenant = createTenant()
  const { history } = await openMembers(tenant)
  const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))
  const pick = async (field: string, name: string) => {
    // the whole name would be offered as a text, too, until the server has found who it is
    await userEvent.type(await screen.findByRole('combobox', { name: field }), name.slice(0, 3))
    await userEvent.click(await screen.findByRole('option', { name: new RegExp(name) }))
  }
  await press('Add members')
  await pick('Members', 'Eva Brandt')
  await pick('Owners', 'Eva Brandt') // which takes her from the members
  await pick('Members', 'Farid Nazari')
  // Fails once, so the second press can succeed with the same people.
  tenant.reply('AddRoomMembers', { error: 'Full', times: 1 })
  await press('Save changes')
  await screen.findByText('Full')

  // A click on a member leads to the profile. With people still waiting, the path must stay as it
  // is.
  await userEvent.click(screen.getByText('Ada Lindqvist'))
  expect(history.location.pathname).toBe('/')
  await press('Save changes')
  await screen.findByText('The members have been added to the room')
  // Eva (5) became an owner and is listed among the members too, next to Farid (6): three and two
  // make the five in the heading.
  expect(tenant.data.rooms[0]).toMatchObject({ ownerIds: [2, 5], memberIds: [1, 2, 3, 5, 6] })
  await expect.poll(heading).toBe('Members of this room: 5')
  await screen.findByRole('button', { name: /Farid/ })

  // The same click goes through now, since the people have been added, and the dialog closes with
  // the move.
  await userEvent.click(screen.getByText('Ada Lindqvist'))
  await expect.poll(() => history.location.pathname).toBe('/members/1/profile')
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
})

test('who is chosen when the session ends is still chosen after the next sign-in', async () => {
  unpackFor(ben, () => '/')
  const tenant = createTenant()
  await openMembers(tenant)
  await userEvent.click(screen.getByRole('button', { name: 'Add members' }))
  await userEvent.type(await screen.findByRole('combobox', { name: 'Members' }), 'Eva')
  await userEvent.click(await screen.findByRole('option', { name: /Eva Brandt/ }))
  // True tells that there was something to pack, namely Eva.
  expect(packUnsavedWork()).toBe(true)
  // Unmounting throws away the choice in memory, so only the packed one can bring her back.
  cleanup()
  await openMembers(tenant)
  // Found without pressing 'Add members' first: the form has opened by itself.
  await userEvent.click(await screen.findByRole('button', { name: 'Save changes' }))
  await expect.poll(() => tenant.data.rooms[0]!.memberIds).toEqual([1, 2, 3, 5])
})

test('typed names and addresses join as the members that they mean, and none does while one of them means nobody', async () => {
  const tenant = createTenant()
  const [, , , , eva, farid, next] = tenant.data.members
  await openMembers(tenant)
  await userEvent.click(screen.getByRole('button', { name: 'Add members' }))
  const field = await screen.findByRole('combobox', { name: 'Members' })
  await userEvent.click(field)
  // Three entries, parted by a comma and a line break and padded with blanks: a full name, a
  // misspelt one and an address.
  await userEvent.paste(`${eva!.displayName}, Evar Brant\n ${farid!.emails[0]!.address} `)
  const save = () => userEvent.click(screen.getByRole('button', { name: 'Save changes' }))
  await save()
  await screen.findByText(/^Nobody was found for: Evar Brant\./)
  // Eva and Farid could be found, yet they don't join while the entry between them is unresolved.
  expect(tenant.data.rooms[0]!.memberIds).toEqual([1, 2, 3])
  // Index 1 is the second entry, the misspelt name.
  await userEvent.click(screen.getAllByRole('button', { name: /^Remove/ })[1]!)
  await expect.poll(() => screen.queryByText('Adding members …')).toBeNull() // until then the page takes no keys
  // The text is still in the field when saving is pressed; leaving the field on the way to the
  // button turns it into a choice.
  await userEvent.type(screen.getByRole('combobox', { name: 'Owners' }), next!.displayName) // without Enter
  await save()
  await screen.findByText('The members have been added to the room')
  // The new owner comes before Eva and Farid in the list of members.
  expect(tenant.data.rooms[0]).toMatchObject({ ownerIds: [2, next!.id], memberIds: [1, 2, 3, next!.id, 5, 6] })
})

test('who doesn’t manage the room only reads, finds members by name, and sees who is around or has joined', async () => {
  const tenant = createTenant()
  // Member 5 neither owns the room nor is among its three members.
  const { row, countOf } = await openMembers(tenant, 5)
  await within(row('Chiara')).findByRole('img', { name: 'Busy' })
  expect(screen.queryByRole('button', { name: 'More' })).toBeNull()
  expect(screen.queryByRole('button', { name: 'Add members' })).toBeNull()
  expect(countOf('GetGroupsByRoomId')).toBe(0)
  // Changing the data alone tells the page nothing; the call after it sends the news that makes
  // the list reload.
  tenant.data.rooms[0]!.memberIds.push(6)
  tellMembers(tenant, roomId)
  await screen.findByText('Farid Nazari')
  await userEvent.type(screen.getByRole('textbox', { name: 'Filter' }), 'chi')
  // Polled because the filter waits for a pause in typing before it applies.
  await expect.poll(() => screen.queryByText('Ada Lindqvist')).toBeNull()
  row('Chiara')
})
