import { type Answer, startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'

const [ada, ben, chiara, dmitri, eva, support] = [1, 2, 3, 4, 5, 152]
const everybody = [ben, dmitri, chiara, ada, support]

const copy = 'mutation ($input: CopyUserPermissionsInput!) { copyUserPermissions(input: $input) }'
const invite = 'mutation ($input: SendUserInvitesInput!) { sendUserInvites(input: $input) }'
const inviting = (invitee: object, more?: object) => ({
  inviteUsers: [{ email: 'new@kiel.example', ...invitee }],
  ...more,
})

const find = 'query ($input: SearchByTypeInput!) { searchWithPagination(input: $input) { results { id } } }'
const edit = 'mutation ($input: EditRoomInput!) { editRoom(input: $input) { id } }'
const create = 'mutation ($input: CreateRoomInput!) { createRoom(input: $input) { id } }'
/** Of Ben's room, as administrators have set them. */
const settings = { allowRoomOwnersToFeaturePosts: true, doNotAllowLeaving: false, doNotHideFromHomefeed: false }
const editing = (options: object) => ({ roomId: 1, options })
const creating = (options: object) => ({ name: 'Quay', options })
/** Who likes and reads a post in a room that neither Ben nor the support is in. */
const readings = [
  'getPostLikes(postId: 78) { id }',
  'getPostViews(postId: 78) { total }',
  'getPostUnreads(postId: 78) { total }',
  'getCommentLikes(commentId: 7800) { id }',
  'getCommentViews(commentId: 7800) { total }',
  'getCommentUnreads(commentId: 7800) { total }',
]

type Case = [string, number[], string, object?]

test.each<Case>([
  ["the members' grid", [dmitri, chiara, ada, support], '{ getAppMemberDetails(input: {}) { totalMembers } }'],
  ['their report', [dmitri, chiara, ada, support], '{ getAppMemberDetailsCSV(email: "a@kiel.example") }'],
  ['the blacklist', [dmitri, chiara, ada, support], '{ getBlacklist { id } }'],
  ['the suppression list', [dmitri, chiara, ada, support], '{ getSuppressionEmailList { emailId } }'],
  ['synchronisations', [chiara, ada, support], '{ getExternalSyncSettings { id } }'],
  ['a run', [chiara, ada, support], 'mutation { startSync(syncSettingId: 1) }'],
  ['a sign-in server', [support], 'mutation { deleteAuthServer(authServerId: 2) { id } }'],
  ['a locked sign-in server', [], 'mutation { deleteAuthServer(authServerId: 1) { id } }'],
  ['home-feed rules', [chiara, ada, support], 'mutation { setHomefeedRemovalLocked(roomId: 15) { id } }'],
  ['copying', [chiara, ada, support], copy, { fromUserId: ben, toUserId: eva, accountRole: 'app' }],
  ['copying the highest level', [], copy, { fromUserId: ada, toUserId: eva, accountRole: 'super' }],
  ['copying into the crew', [], copy, { fromUserId: ben, toUserId: eva, groupIds: [2, 1] }],
  ['inviting', everybody, invite, inviting({ accountRole: 'none' })],
  ["inviting into a room of Ben's", [ben, chiara, ada, support], invite, inviting({}, { roomIds: [1] })],
  ['inviting into a group', [dmitri, chiara, ada, support], invite, inviting({}, { groupIds: [2] })],
  ['inviting an administrator', [chiara, ada, support], invite, inviting({ accountRole: 'team' })],
  ['inviting a super administrator', [], invite, inviting({ accountRole: 'super' })],
  ['show/hide rules', [ada], 'mutation { setShowHideSetting(input: { name: "app-logo", value: {} }) { id } }'],
  ['AppSync', [support], 'mutation { turnOnAppSync }'],
  ['leaving AppSync', [support], 'mutation { turnOffAppSync }'],
  ...Object.entries(settings).map(
    ([name, value]): Case => [`${name} of Ben's room`, [chiara, ada, support], edit, editing({ [name]: !value })],
  ),
  ["other settings of Ben's room", [ben, chiara, ada, support], edit, editing({ ...settings, wiki: true })],
  ["a copy of Ben's room", [ben, chiara, ada, support], create, creating(settings)],
  ['a new room that nobody leaves', [chiara, ada, support], create, creating({ doNotAllowLeaving: true })],
  ['the members of a private room', [chiara, ada, support], find, { type: 'user', roomId: 15 }],
  ...readings.map((query): Case => [query, [dmitri, chiara, ada], `{ ${query} }`]),
  ['a post after a course that two have taken', [dmitri, ada], '{ getPost(postId: 50) { prerequisitesCompleted } }'],
])('%s: for %j', async (_, allowed, query, input) => {
  const accepted = []
  const unchanged = query.startsWith('mutation') ? undefined : startTenant()
  for (const userId of everybody) {
    const { tenant, ask } = unchanged ?? startTenant()
    // what the support account may do doesn't hang on its level
    tenant.data.members[support - 1]!.adminLevel = 'none'
    const before = structuredClone([tenant.data.outbox, tenant.data.members.map(({ groupIds }) => groupIds)])
    const answer = await ask(userId, query, { input })
    if (typeof answer !== 'string' && answer?.prerequisitesCompleted !== false) accepted.push(userId)
    else expect([tenant.data.outbox, tenant.data.members.map(({ groupIds }) => groupIds)]).toEqual(before)
  }
  expect(accepted).toEqual(allowed)
})

test('copied rights come on top of those that the member has', async () => {
  const { tenant, ask } = startTenant()
  const { data } = tenant
  const target = data.members[dmitri - 1]!
  const ownedRooms = data.rooms.filter(({ ownerIds }) => ownerIds.includes(dmitri))
  const room = data.rooms.find(({ memberIds }) => !memberIds.includes(dmitri))!
  target.groupIds = [1, 4]
  const rooms = [{ id: room.id, isAdmin: true }, ...ownedRooms.map(({ id }) => ({ id, isAdmin: false }))]
  for (const accountRole of ['none', 'app', 'team'])
    expect(
      await ask(chiara, copy, { input: { fromUserId: ben, toUserId: dmitri, accountRole, groupIds: [5], rooms } }),
    ).toBe(true)
  expect(target).toMatchObject({ adminLevel: 'app', groupIds: [1, 4, 5] })
  expect(data.rooms.filter(({ ownerIds }) => ownerIds.includes(dmitri))).toEqual(
    expect.arrayContaining([room, ...ownedRooms]),
  )
  expect(target.homefeedRoomIds).toContain(room.id)
})

test('an invitation goes to those without an account, and opens the rooms that it names', async () => {
  const { tenant, ask } = startTenant()
  const { data } = tenant
  const gone = data.members.find(({ disabled }) => disabled)!
  const room = data.rooms.find(({ ownerIds, memberIds }) => ownerIds.includes(ben) && !memberIds.includes(gone.id))!
  const emails = ['Jo@kiel.example', data.members[eva - 1]!.email, gone.email]
  const input = {
    inviteUsers: emails.map((email) => ({ email, isRoomOwner: email === emails[0] })),
    roomIds: [room.id],
  }
  const count = data.members.length
  for (const _ of ['lost on its way', 'again']) expect(await ask(ben, invite, { input })).toBe(true)
  const mail = { kind: 'invitation', to: emails[0], rooms: [room.name] }
  expect(data.outbox).toMatchObject([mail, mail])

  const [invited, ...others] = data.members.slice(count)
  expect(others).toEqual([])
  expect(invited).toMatchObject({ adminLevel: 'none', groupIds: [1] })
  expect(room.ownerIds).toContain(invited!.id)
  expect(room.memberIds).toEqual(expect.arrayContaining([eva, invited!.id]))
  expect([gone.disabled, room.memberIds.includes(gone.id)]).toEqual([true, false])
  const find = (email: string): Promise<Answer> =>
    ask(ben, `{ searchForMemberByEmail(email: "${email}") { id status } }`)
  expect([await find('jo@kiel.example'), await find(gone.email)]).toEqual([
    { id: invited!.id, status: 'pending' },
    null,
  ])
})
