/*
 * Checks who may change and who may see the data of members: profile fields, addresses, groups,
 * badges, sessions and reports. Queries go through `ask` as one of six seeded members, and a
 * refusal arrives as a string in place of data. Most rules are tested by putting the same query as
 * several callers and comparing what each gets. Where a change has no answer of its own to look
 * at, the tenant's data or sessions are read directly.
 */
import { type Answer, startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'
import { holdsBadge } from './data/badges'
import { findByName } from './rest/session'

const [ada, ben, chiara, dmitri, eva, farid] = [1, 2, 3, 4, 5, 6]

/**
 * Eva is always the one changed, so that she stands for the member acting on herself. `input` is
 * pasted in as GraphQL source, which is why enum values such as app carry no quotes.
 */
const change = (name: string, input: string) => `mutation { ${name}(input: { userId: ${eva}, ${input} }) { id } }`

// Each row lists who gets through, in the order in which the loop below asks. An empty list means
// that the value itself is refused, even to Ada: the alias "evi" is open to two callers, "Ben" to
// none. Adding users 5 and 1 together is left to Ada alone, though others may add user 5.
test.each<[string, number[]]>([
  [change('updateUserProfile', 'firstName: "Eve", customFormFields: { cabin: "1" }'), [eva, dmitri, chiara, ada]],
  [change('updateUserProfile', 'customFormFields: { personnel_number: "1" }'), [chiara, ada]],
  [change('updateUserProfile', 'customFormFields: { external_user: "External" }'), []],
  [change('updateUserAlias', 'alias: "evi"'), [chiara, ada]],
  [change('updateUserAlias', 'alias: "AppSupport"'), []],
  [change('updateUserAlias', 'alias: "Ben"'), []],
  [change('setUserAdminLevel', 'adminLevel: app'), [chiara, ada]],
  [change('setUserAdminLevel', 'adminLevel: super'), []],
  [change('addNewEmail', 'email: "BEN@nordlicht.example"'), []],
  [change('addUserToGroup', 'groupId: 2'), [dmitri, chiara, ada]],
  [change('addUserToGroup', 'groupId: 1'), []],
  ['mutation { addUsersToGroup(input: { userIds: [5, 1], groupId: 2 }) }', [ada]],
  ['mutation { validateUserEmailAddress(emailId: 5) }', [dmitri, chiara, ada]],
  ['mutation { disableUser(userId: 5) { id } }', [dmitri, chiara, ada]],
  ['{ getUserNotificationSettings(userId: 5) { id } }', [eva, dmitri, chiara, ada]],
])('%s is for %j', async (query, allowed) => {
  const { ask } = startTenant()
  const accepted = []
  // Callers share one tenant, so a later one meets what an earlier one has already changed, such
  // as a member who is disabled by then.
  for (const userId of [ben, eva, dmitri, chiara, ada])
    if (typeof (await ask(userId, query)) !== 'string') accepted.push(userId)
  expect(accepted).toEqual(allowed)
})

// The numbers are the addresses a reader gets to see, the last column whether personnel_number is
// among the fields. Farid sees all three of his addresses but not that number.
test.each<[string, number, number, boolean]>([
  ['Another member', ben, 1, false],
  ['The member', farid, 3, false],
  ['A team administrator', dmitri, 3, false],
  ['An application administrator', chiara, 3, true],
])('%s reads of a profile what is for them, wherever the member stands', async (_, userId, addresses, isAll) => {
  const { ask } = startTenant()
  const profile = 'customFormFields emails { address } email'
  for (const query of [
    `{ getMemberProfile(userId: ${farid}) { ${profile} } }`,
    `{ getUsersByEmails(input: { emails: ["farid@nordlicht.example"] }) { ${profile} } }`,
    `{ searchForMemberByEmail(email: "farid@nordlicht.example") { ${profile} } }`,
  ]) {
    // One of the queries answers with a list, the others with a single profile; wrapping and
    // flattening makes them alike.
    const { customFormFields, emails, email } = [await ask(userId, query)].flat()[0]
    // `email` holds the visible addresses joined by commas, so it could give away what `emails`
    // leaves out. Both are counted.
    expect([emails.length, email.split(',').length]).toEqual([addresses, addresses])
    expect(Object.keys(customFormFields).includes('personnel_number')).toBe(isAll)
    expect(Object.keys(customFormFields)).toContain('job_title')
  }
})

// The search text is part of an address that Ben isn't shown. If it matched for him, he could
// guess hidden addresses piece by piece.
test.each<[string, string, unknown, unknown]>([
  [
    'members of a room',
    '{ getUserList(input: { id: 1, filters: { searchValue: "nazari@h" } }) { userList { id } } }',
    0,
    1,
  ],
  [
    'members of a group',
    '{ getGroupMembers(input: { groupId: 1, searchValue: "nazari@h" }) { members { id } } }',
    0,
    1,
  ],
])('%s are not found by what is hidden', async (_, query, ...expected) => {
  const { tenant, ask } = startTenant()
  tenant.data.rooms[0]!.groupIds = [1] // Ben reads the members of a group that is linked to his room
  const found = [await ask(ben, query), await ask(dmitri, query)]
  // The two queries name their lists differently, so the first value of the answer is taken,
  // whatever its key.
  expect(found.map((answer) => Object.values<Answer[]>(answer)[0]!.length)).toEqual(expected)
})

test('an address leads to a member once it is confirmed', async () => {
  const { tenant, ask } = startTenant()
  // Ben enters Eva's name as an address of his own. The lookup by name must still lead to Eva.
  await ask(ben, 'mutation { addNewEmail(input: { userId: 2, email: "eva" }) { id } }')
  expect(findByName(tenant.data, 'eva')?.id).toBe(eva)
  const findFarid = () => ask(ben, '{ searchForMemberByEmail(email: "Farid@sails.example") { id } }')
  expect(await findFarid()).toBeNull()
  await ask(dmitri, 'mutation { validateUserEmailAddress(emailId: 1002) }')
  expect(await findFarid()).toEqual({ id: farid })
})

test('the list of a room says to each reader what is for them, at an address that nobody else knows', async () => {
  const { tenant, ask } = startTenant()
  const read = (userId: number) => ask(userId, '{ getRoomUsersCSV(roomId: 1) }')
  const addresses: string[] = [await read(ben), await read(ada)]
  // The answer is a full URL, while files are kept under the part after the origin.
  const lists = addresses.map((address) => tenant.data.files.get(address.replace(tenant.data.origin, ''))?.content)
  expect(lists.map((list) => `${list}`.includes('nazari@harbour'))).toEqual([false, true])
  // Room 15 exists, but Ben is told the same as for one that doesn't.
  expect(await ask(ben, '{ getRoomUsersCSV(roomId: 15) }')).toBe('There is no such room')
})

test('fields are written in one form and read in another', async () => {
  const { tenant, ask } = startTenant()
  const [certificate] = tenant.data.members[farid - 1]!.customFormFields.certificates!.value as Answer[]
  // A file that Farid has uploaded but not yet saved anywhere, so it is still a draft that belongs
  // to him.
  const upload = { ...certificate, id: 2001, draft: true, uploaderId: farid }
  tenant.data.attachments.push(upload)
  // The handler is in single quotes because a double one would end the GraphQL string.
  const written = `{ deputies: "users-4,groups-2", languages: "German,English", mobile_number: "", biography: "<b onclick='x'>Hi</b>",
    certificates: [{ id: ${certificate.id}, note: "New" }, { id: ${upload.id} }] }`
  const save = `mutation { updateUserProfile(input: { userId: 6, customFormFields: ${written} }) { customFormFields } }`
  // Dmitri may edit this profile, but a draft file can be used only by its uploader, and for him
  // it doesn't exist.
  expect(await ask(dmitri, save)).toBe('There is no file 2001')
  const { customFormFields } = await ask(farid, save)
  // Names and ids come back resolved to objects, the emptied number stays as an empty value, and
  // the second file is no draft any more. The cabin was not sent and keeps its value.
  expect(customFormFields).toMatchObject({
    deputies: {
      value: [
        { user_id: 4, alias: 'dmitri' },
        { group_id: 2, group_name: 'Bridge' },
      ],
    },
    languages: { value: [{ value: 'German' }, { value: 'English' }] },
    mobile_number: { value: '' },
    biography: { value: '<b>Hi</b>' },
    certificates: {
      value: [
        { ...certificate, note: 'New' },
        { id: upload.id, draft: false },
      ],
    },
    cabin: { value: 'B 12' },
  })
})

// A rule can be absent or an empty object. In neither case may "no condition" be taken to mean
// that everybody meets it.
test.each(['', ', meta: {}'])('a badge whose rule is still missing%s goes to nobody', async (meta) => {
  const { tenant, ask } = startTenant()
  const badge = `name: "New", associationType: "user_attribute"${meta}`
  const { id } = await ask(ada, `mutation { createBadge(input: { ${badge} }) { id } }`)
  expect(tenant.data.members.filter((member) => holdsBadge(member, id))).toEqual([])
})

test('who is disabled is signed out', async () => {
  const { tenant, ask } = startTenant()
  const { session_key, shared_key } = tenant.sessions.open(eva)
  const headers = { 'x-vexlo-session-key': session_key, 'x-vexlo-shared-key': shared_key }
  expect(tenant.sessions.userOf(headers)).toBe(eva)
  await ask(dmitri, 'mutation { disableUser(userId: 5) { disabled } }')
  // The same keys were good before, so disabling ends sessions that are already open, not just new
  // ones.
  expect(tenant.sessions.userOf(headers)).toBeUndefined()
})

test('lists and report name the same, and nothing that the reader may not see', async () => {
  const { ask } = startTenant()
  // The large page size puts everything on one page, as the report has no pages to compare with.
  const rooms = (userId: number, type = '') =>
    ask(userId, `{ getRoomList(input: { id: ${eva}, type: "${type}", pageSize: 99 }) { roomList { id } } }`)
  const events = '{ getPostList(input: { id: 5, type: "attendedEvents", pageSize: 99 }) { postList { id } } }'
  const council = { id: 15 }
  for (const userId of [ben, eva]) {
    const { sharedRooms, attendedEvents, completedCourses } = await ask(
      userId,
      `{ getProfileReport(userId: ${eva}) { sharedRooms attendedEvents completedCourses } }`,
    )
    // The report names its ids loop_id and post_id; they are renamed here to match the lists.
    const listed = (records: Answer[], key: string) => records.map((record) => ({ id: record[key] }))
    expect(listed(sharedRooms, 'loop_id')).toEqual((await rooms(userId)).roomList)
    expect(listed(completedCourses, 'loop_id')).toEqual((await rooms(userId, 'completedCourses')).roomList)
    const { postList } = await ask(userId, events)
    // Two empty results would be equal as well and prove nothing.
    expect(postList.length).toBeGreaterThan(0)
    // Rooms must agree in order too, events only in which ones there are.
    expect(new Set(listed(attendedEvents, 'post_id').map(({ id }) => id))).toEqual(
      new Set(postList.map(({ id }: Answer) => id)),
    )
    // Eva finds the council among her rooms, while Ben must not learn from her report that she is
    // in it.
    expect(listed(sharedRooms, 'loop_id').some(({ id }) => id === council.id)).toBe(userId === eva)
  }
  expect((await rooms(ben, 'sharedChats')).roomList).toEqual([{ id: 101 }, { id: 105 }])
})
