/*
 * Checks how groups get their members, what membership does to rooms, who is told of changes and
 * who may do what. `openTenant` starts a fresh tenant for each use, so changes don't carry over.
 * Tests change groups through GraphQL, mostly as Ada, and then look at the result in
 * `tenant.data`. Refusals arrive as strings instead of being thrown.
 */
import { difference } from 'es-toolkit'
import { type Answer, startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'

const [ada, ben, chiara, dmitri, eva] = [1, 2, 3, 4, 5]
const [CREW, BRIDGE, VOLUNTEERS] = [1, 2, 5]
/** Ben's. */
const HARBOUR = 1
/** An evening lesson that is over, and the room of a course. */
const [LESSON, SCHOOL] = [810, 16]

/**
 * The names of the input types can't be worked out from the mutations: adding and removing a user
 * share one, for instance. A mutation missing here would be sent with the type `undefined`.
 */
const inputs: Record<string, string> = {
  cloneGroup: 'CloneGroupInput',
  createGroup: 'CreateGroupInput',
  updateGroup: 'UpdateGroupInput',
  renameGroup: 'RenameGroupInput',
  removeRoomFromGroup: 'RoomGroupInput',
  addRoomToGroups: 'GroupsRoomInput',
  addUserToGroup: 'GroupInput',
  removeUserFromGroup: 'GroupInput',
}

function openTenant() {
  const { tenant, ask } = startTenant()
  const change = (name: string, input: object, userId = ada): Promise<Answer> => {
    // `addRoomToGroups` is asked without a selection of fields, while the others return something
    // with an id.
    const fields = name === 'addRoomToGroups' ? '' : '{ id }'
    return ask(userId, `mutation ($input: ${inputs[name]}!) { ${name}(input: $input) ${fields} }`, { input })
  }
  // Membership is kept with the members, not with the group, so it is gathered from there, in the
  // order of the members.
  const membersOf = (groupId: number) =>
    tenant.data.members.filter(({ groupIds }) => groupIds.includes(groupId)).map(({ id }) => id)
  return { tenant, ask, change, membersOf }
}
const byRules = (...userAttributes: { name: string; value: string }[]) => ({
  type: 'userAttributes',
  name: 'Sailors',
  userAttributes,
})

test('a group with rules has those who fit all of them, now and later', async () => {
  const { tenant, ask, change, membersOf } = openTenant()
  const { members, posts } = tenant.data
  // Everybody gets the same job first, so that the jobs set below are the only ones that can fit.
  // Looking up `id - 1` relies on members being stored by number from 1 on, without gaps.
  for (const member of members) member.customFormFields.job_title!.value = 'Clerk'
  for (const [id, job] of [
    [ben, 'Cook'],
    [eva, 'Pilot'],
    [20, 'Pilot'],
    [21, 'Pilot'],
    [22, 'Cook and pilot'],
  ] as const)
    members[id - 1]!.customFormFields.job_title!.value = job
  const answer = (response: string) => ({ response, checkedIn: false })
  const [yes, no] = ['Attending', 'Not Attending']
  posts.find(({ id }) => id === LESSON)!.answers = {
    [ada]: answer(yes),
    [ben]: answer(yes),
    [eva]: answer(yes),
    20: answer(no),
    22: answer(yes),
  }
  // A list in one rule means either of them, while several rules must all fit. Ben and Eva have a
  // fitting job and attended. Ada attended as a clerk, 20 declined, 21 didn't answer, and the job
  // of 22 merely contains the words.
  const jobs = { name: 'job_title', value: 'Cook, Pilot' }
  const attended = { name: 'event', value: `${LESSON}` }
  const { id: groupId } = await change('createGroup', byRules(jobs, attended))
  expect(membersOf(groupId)).toEqual([ben, eva])

  const profile = { userId: ada, customFormFields: { job_title: 'Pilot' } }
  await ask(ada, 'mutation ($input: UpdateUserProfileInput!) { updateUserProfile(input: $input) { id } }', {
    input: profile,
  })
  // Ada attended already, so the new job alone brings her in, without the group being touched.
  expect(membersOf(groupId)).toEqual([ada, ben, eva])
  expect(await change('addUserToGroup', { groupId, userId: dmitri })).toMatch('chooses its members')

  await change('updateGroup', { groupId, ...byRules({ name: 'training', value: `${SCHOOL}` }) })
  const { answers } = posts.find(({ id }) => id === 804)!
  // Object keys that are whole numbers come in ascending order, which is also the order of
  // `membersOf`.
  const done = Object.keys(answers!).filter((id) => answers![Number(id)]!.response === 1)
  expect(membersOf(groupId)).toEqual(done.map(Number))
  // Without rules the group is left with nobody, rather than with everybody.
  await change('updateGroup', { groupId, type: 'userAttributes', name: 'Sailors' })
  expect(membersOf(groupId)).toEqual([])
})

test('a copy gets what was asked for, and a synchronised group the members of the entry that it names', async () => {
  const { tenant, change, membersOf } = openTenant()
  const find = (wanted: string) => tenant.data.groups.find(({ name }) => name === wanted)!
  const copy = async (groupId: number, cloneDetails: object) =>
    membersOf((await change('cloneGroup', { groupId, name: 'Copy', cloneDetails })).id).length
  const [galley, volunteers] = [find('Galley').id, VOLUNTEERS]
  // Galley's members follow from its settings, so a copy has them with `settings` and not with
  // `members`. For the volunteers it is the other way round, as theirs are kept by hand.
  expect([
    await copy(galley, { rooms: true, members: true }),
    await copy(galley, { settings: true }),
    await copy(volunteers, { settings: true }),
    await copy(volunteers, { members: true }),
  ]).toEqual([0, membersOf(galley).length, 0, membersOf(volunteers).length])

  const { id: groupId, name, type, sync } = find('Cooks')
  // Makes sure that there was somebody to lose, since the empty list below would prove nothing
  // otherwise.
  expect(membersOf(groupId).length).toBeGreaterThan(0)
  await change('updateGroup', { groupId, name, type, sync: { ...sync, isOUGroup: true } })
  expect(membersOf(groupId)).toEqual([])
})

test('members of groups are in the rooms of these, as long as nothing else keeps them there', async () => {
  const { tenant, change, membersOf } = openTenant()
  const room = tenant.data.rooms.find(({ id }) => id === HARBOUR)!
  const before = structuredClone([room.memberIds, room.ownerIds])
  // Somebody who is in the room already, without the bridge group. Joining that group before it is
  // linked gives them two reasons to be there, and the first must outlast the link.
  const byHand = before[0]!.find((id) => !membersOf(BRIDGE).includes(id) && id !== ben)!
  await change('addUserToGroup', { userId: byHand, groupId: BRIDGE })
  const link = (groupId: number, roomOwners: boolean) =>
    change('addRoomToGroups', { roomId: HARBOUR, groupIds: [groupId], roomOwners })
  const unlink = (groupId: number) => change('removeRoomFromGroup', { roomId: HARBOUR, groupId })

  await link(BRIDGE, true)
  expect(difference(membersOf(BRIDGE), room.ownerIds)).toEqual([])
  await link(VOLUNTEERS, false)
  // Two volunteers outside the bridge group. The first joins it and so stays when the volunteers
  // are unlinked; the second has nothing else and leaves.
  const [first, second] = difference(membersOf(VOLUNTEERS), membersOf(BRIDGE)) as [number, number]
  await change('addUserToGroup', { userId: first, groupId: BRIDGE })
  await unlink(VOLUNTEERS)
  expect([first, second].map((id) => room.memberIds.includes(id))).toEqual([true, false])
  await change('removeUserFromGroup', { userId: first, groupId: BRIDGE })
  expect([room.memberIds, room.ownerIds].map((ids) => ids.includes(first))).toEqual([false, false])
  // Linking again with `roomOwners` false takes back the ownership that came from the group, but
  // not that of the owners from before.
  await link(BRIDGE, false)
  expect(room.ownerIds).toEqual(before[1])
  await unlink(BRIDGE)
  // Compared with copies taken at the start, so the order of the ids must be the same as well.
  expect([room.memberIds, room.ownerIds]).toEqual(before)
})

test('administrators, and the owners of a linked room, hear of each change with the whole record', async () => {
  const { tenant, ask, change } = openTenant()
  const news = tenant.events.subscribe('groupUpdated')({ appId: tenant.data.appSettings.vapp_id })
  const heard = async () => {
    // The event carries a function instead of a record, called once for each client with its user,
    // so that one event can give Ada the record and Ben null. Events that nobody has read yet wait
    // in the queue of the stream.
    const read = (await news.next()).value.groupUpdated as (given: object, caller: object) => object
    return [ada, ben].map((userId) => read({}, { userId }))
  }
  const [group] = tenant.data.groups.filter(({ id }) => id === VOLUNTEERS)
  const record = { id: VOLUNTEERS, name: group!.name, memberCount: 4, rooms: [14], roomCount: 1, ownerRooms: [] }
  await change('addUserToGroup', { userId: eva, groupId: VOLUNTEERS })
  expect(await heard()).toMatchObject([record, null])
  await change('addRoomToGroups', { roomId: HARBOUR, groupIds: [VOLUNTEERS], roomOwners: true })
  // The link makes Ben hear of it, as he owns the harbour room. After the deletion he gets null
  // again, while Ada is told of a group without members.
  const linked = { ...record, rooms: [HARBOUR, 14], roomCount: 2, ownerRooms: [HARBOUR] }
  expect(await heard()).toMatchObject([linked, linked])
  await ask(ada, `mutation { deleteGroup(groupId: ${VOLUNTEERS}) { id } }`)
  expect(await heard()).toMatchObject([{ id: VOLUNTEERS, memberCount: 0 }, null])
})

const list = (input: string) => `{ getGroups(input: { ${input} }) { groups { id name type } cursor { hasMore } } }`
test('lists have the types that were asked for, in their order', async () => {
  const { tenant, ask } = openTenant()
  const read = async (input: string) => (await ask(ada, list(input))).groups as Answer[]
  expect(await read('groupTypes: []')).toEqual([])
  // Types are asked for as `user_attributes` but answered as `userAttributes`.
  const types = (await read('groupTypes: ["user_attributes", "system"]')).map(({ type }) => type)
  expect(new Set(types)).toEqual(new Set(['userAttributes', 'system']))
  // The highest id equals the number of groups, which holds as long as they are numbered from 1
  // without gaps.
  expect((await read('sortBy: "groupId:desc"'))[0].id).toBe(tenant.data.groups.length)
  const names = (await read('sortBy: "groupNameSort:asc"')).map(({ name }) => name)
  expect(names).toEqual(names.toSorted())
})

const ofGroup = (groupId: number) => `{ getGroupMembers(input: { groupId: ${groupId} }) { members { id } } }`
// Each row has a label, the users who are accepted, and the query. The users must be in the order
// of the loop below, from Eva to Ada, because the lists are compared with their order.
test.each<[string, number[], string]>([
  ['groups', [dmitri, chiara, ada], list('')],
  ['members of a group', [dmitri, chiara, ada], ofGroup(CREW)],
  ['members of a group in their room', [ben, dmitri, chiara, ada], ofGroup(BRIDGE)],
  ['a report', [dmitri, chiara, ada], '{ getGroupReport(input: { groupId: 1, email: "a@kiel.example" }) }'],
  ['deleting', [dmitri, chiara, ada], 'mutation { deleteGroup(groupId: 2) { id } }'],
  ['deleting the crew', [], 'mutation { deleteGroup(groupId: 1) { id } }'],
  ['linking', [dmitri, chiara, ada], 'mutation { addRoomToGroups(input: { roomId: 1, groupIds: [2] }) }'],
  [
    'linking a room that is hidden from some',
    [chiara, ada],
    'mutation { addRoomToGroups(input: { roomId: 15, groupIds: [2] }) }',
  ],
  ['re-indexing', [ada], 'mutation { reindexGroups }'],
])('%s: for %j', async (_, allowed, query) => {
  const accepted = []
  for (const userId of [eva, ben, dmitri, chiara, ada]) {
    // A new tenant for each user, as a deletion by one would change the outcome for the next.
    const { tenant, ask } = openTenant()
    // This link is what lets Ben read the members of the bridge group, though not those of the
    // crew.
    tenant.data.rooms[0]!.groupIds = [BRIDGE]
    if (typeof (await ask(userId, query)) !== 'string') accepted.push(userId)
  }
  expect(accepted).toEqual(allowed)
})
