/*
 * Tests rooms through the GraphQL interface: making, saving, joining, leaving, and adding groups.
 * Each test begins with `startRooms`, acts as members given by their ids, and checks the answers
 * as well as the tenant's data behind them. Refusals arrive as text in place of a result, which is
 * why some results are matched against a word.
 */
import { startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'

/**
 * These are the ids of members in the sample data; 3 is left out.
 */
const [ada, ben, dmitri, eva] = [1, 2, 4, 5]

/**
 * Wraps `ask` for the two things that the tests repeat: a mutation with one typed input, and the
 * fields of a room that they compare.
 */
function startRooms() {
  const { tenant, ask } = startTenant()
  const change = (userId: number, name: string, type: string, input: object, fields: string) =>
    ask(userId, `mutation ($input: ${type}!) { ${name}(input: $input) { ${fields} } }`, { input })
  const getRoom = (userId: number, roomId: number) =>
    ask(userId, `{ getRoom(roomId: ${roomId}) { name isPrivate isMember folders { id name } typeSpecificProps } }`)
  return { tenant, ask, change, getRoom }
}
const idsOf = (list: { id: unknown }[]) => list.map(({ id }) => id)
/**
 * The content is plain text, so that the stored file can be compared as a string later.
 */
const picture = `data:image/png;base64,${Buffer.from('a picture').toString('base64')}`

// The input mixes the forms in which people can be named: a group as owner, and a member by an
// address behind `unknown-`.
test('who makes a room owns it, and finds it in the category where it was begun', async () => {
  const { tenant, ask, change, getRoom } = startRooms()
  const created = await change(
    eva,
    'createRoom',
    'CreateRoomInput',
    {
      name: 'Regatta',
      visibility: 'private',
      banner: picture,
      defaultPostListOption: 'upcomingEvents',
      defaultDashboardOption: 'helpDesk',
      folders: ['Races', 'Boats'].map((name) => ({ id: name, name, form: { id: 'form-9' } })),
      owners: [{ id: 'group-2' }],
      members: [{ id: 'unknown-dmitri@nordlicht.example' }],
      createdFromCategory: 'archiveSection',
    },
    'id bannerIconUrl folders { id name form { type } } typeSpecificProps',
  )
  // Two options come back under other names than they were sent: `upcomingEvents` as
  // `allUpcomingEvents`, and `helpDesk` as `helpdesk`.
  expect(created).toMatchObject({
    folders: ['Races', 'Boats'].map((name) => ({ name, form: { type: 'event' } })),
    typeSpecificProps: { defaultValue: 'allUpcomingEvents', selectedDashboard: 'helpdesk' },
  })
  // A set drops duplicates, so a size of 2 shows that the two folders have different ids.
  expect(new Set(idsOf(created.folders)).size).toBe(2)
  // The answer holds a full address, while the tenant keeps files by path.
  const stored = tenant.data.files.get(new URL(created.bannerIconUrl).pathname)
  expect(`${stored?.content}`).toBe('a picture')
  // Eva named only a group as owner, yet she has to own the room as its maker.
  expect((await ask(eva, '{ getMySettings { roomsIdsAdminOf } }')).roomsIdsAdminOf).toContain(created.id)
  const { menuItems } = await ask(dmitri, '{ getMyMenu }')
  // Dmitri was invited by address and now has the room in his menu, where its key is an "l" before
  // the id.
  expect(menuItems.archiveSection.children).toEqual([`l${created.id}`])
  expect(menuItems[`l${created.id}`].value).toBe('Regatta')
  // The room is private and Ben was not invited, so for him there is none.
  expect(await getRoom(ben, created.id)).toBeNull()
})

test('a saved room keeps the folders that were not sent, and refuses all but its owners', async () => {
  const { change, getRoom } = startRooms()
  const form = { id: 'form-4' }
  // Resolves to the room's new name, or to the text of the refusal.
  const edit = (userId: number, input: object) =>
    change(userId, 'editRoom', 'EditRoomInput', { roomId: 1, ...input }, 'name')
  expect(await edit(eva, { name: 'Mine' })).toMatch('owners')
  // Saved by itself, so that the next edit, which sends no options, can show that this one
  // survives.
  await edit(ben, { options: { sortAlpha: 'titleAlphaAsc' } })
  // The new folder is sent ahead of the existing folder 1, and "Timetables" is not sent at all.
  // The expected order shows that stored folders keep their places and new ones follow.
  await edit(ben, {
    name: 'Harbour',
    folders: [
      { id: 'a', name: 'New', form },
      { id: 1, name: 'Renamed', form },
    ],
  })
  const { name, folders, typeSpecificProps } = await getRoom(eva, 1)
  expect([name, ...folders.map((folder: { name: string }) => folder.name)]).toEqual([
    'Harbour',
    'Renamed',
    'Timetables',
    'New',
  ])
  // The second setting was never sent; it has to remain beside the changed one.
  expect(typeSpecificProps.roomSettings).toMatchObject({
    sortAlpha: 'titleAlphaAsc',
    allowRoomOwnersToFeaturePosts: true,
  })
})

// Ben's actions are read before joining, after joining and after leaving, always for room 2.
test('what can be done with a room follows joining, leaving and its rules', async () => {
  const { tenant, ask, getRoom } = startRooms()
  const actions = async (userId: number) => idsOf((await getRoom(userId, 2)).typeSpecificProps.roomActions)
  expect(await actions(ben)).toEqual(['join_room'])
  await ask(ben, 'mutation { joinRoom(roomId: 2) { id } }')
  expect(await actions(ben)).toEqual(['hide_show_feed', 'archived_posts', 'leave_room'])
  // Ada may change the settings; Ben, who has merely joined, was not offered that.
  expect(await actions(ada)).toContain('room_settings')
  // The check stands before each subscription, so it shows that one or two of the three folders do
  // not yet make Ben a subscriber of the room. The third does.
  for (const id of [10, 11, 12]) {
    expect(tenant.data.rooms[1]!.subscriberIds).not.toContain(ben)
    await ask(ben, `mutation { subscribeToFolder(folderId: ${id}) { id } }`)
  }
  expect(tenant.data.rooms[1]!.subscriberIds).toContain(ben)
  await ask(ben, 'mutation { leaveRoom(roomId: 2) { id } }')
  expect(await actions(ben)).toEqual(['join_room'])
})

// Eva is added by herself and the galley as a group, so that removing one person can be compared
// in both cases.
test('a group that is added to a room is linked to it, and its members leave the room with it alone', async () => {
  const { tenant, ask, change } = startRooms()
  const galley = 3
  await change(
    ben,
    'addRoomMembers',
    'AddRoomMembersInput',
    { roomId: 1, owners: [{ id: 'user-5' }], members: [{ id: `group-${galley}` }] },
    'userList { id }',
  )
  const list = '{ getGroupsByRoomId(input: { roomId: 1 }) { groups { id ownerRooms } } }'
  // The group came in as a member, so it is listed without any room that it owns.
  expect((await ask(ben, list)).groups).toEqual([{ id: galley, ownerRooms: [] }])
  // The test holds on to the tenant's own room, so the checks below see what the mutations do to
  // it.
  const room = tenant.data.rooms[0]!
  // Somebody who is in the room through the group, not by name.
  const cook = tenant.data.members.findLast(({ groupIds }) => groupIds.includes(galley))!.id
  expect(room.memberIds).toContain(cook)
  const remove = (userId: number) =>
    change(ben, 'removeMemberFromRoom', 'RemoveMemberFromRoomInput', { roomId: 1, userId }, 'id')
  // The refusal has to mention the group, as that is what keeps the cook in the room.
  expect(await remove(cook)).toMatch('group')
  await remove(eva)
  // In the order of the list: the cook is still there, while Eva is gone.
  expect([cook, eva].map((id) => room.memberIds.includes(id))).toEqual([true, false])
})
