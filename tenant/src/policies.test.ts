/*
 * Checks the policy dashboard of a room from the outside: the paged member list with its totals,
 * the mailed report, and the policies of a single member. A test opens a tenant with openTenant,
 * where room and posts are overwritten in memory, then puts its queries as one member or another.
 * A refusal comes back from these queries as a plain string, so it is matched as text where an
 * answer is matched as an object.
 */
import { startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'
import { createPost } from './data/createPost'
import { formOf } from './data/forms'

/** Ben owns the room, to which Eva, Farid and Chiara belong, who has left. Dmitri sees the room, but isn't in it. */
const [ADA, BEN, CHIARA, DMITRI, EVA, FARID] = [1, 2, 3, 4, 5, 6]

/**
 * Entry n of `accepting` names those who have accepted policy n: by default policy 1 has Ben, Eva
 * and Farid, policy 2 only Eva. Pass [] for a room without policies and [[]] for one policy that
 * nobody has accepted.
 */
function openTenant(accepting = [[BEN, EVA, FARID], [EVA]]) {
  const { tenant, ask } = startTenant()
  const { data } = tenant
  const room = data.rooms[0]!
  Object.assign(room, { ownerIds: [BEN], memberIds: [BEN, CHIARA, EVA, FARID] })
  data.members[CHIARA - 1]!.disabled = true
  const write = (id: number, form: string, accepted: number[]) => ({
    ...createPost({ id, userId: BEN, roomId: room.id, createdTimestamp: id }, `Gifts &amp; guests ${id}`),
    formId: formOf(form).id,
    answers: Object.fromEntries(accepted.map((userId) => [userId, { response: 1, checkedIn: false }])),
  })
  // Policies are stored newest first, here 2 before 1. The draft, the archived policy and the
  // training must not be counted, or policyCount would exceed 2.
  data.posts = [
    ...accepting.map((accepted, place) => write(place + 1, 'policy', accepted)).toReversed(),
    { ...write(11, 'policy', []), draft: true },
    { ...write(12, 'policy', []), archived: true },
    write(13, 'training', []),
  ]
  const input = (more?: object) => ({ input: { roomId: room.id, ...more } })
  const list = (userId: number, more?: object) =>
    ask(
      userId,
      `query ($input: PolicyDashboardInput!) { getPolicyDashboard(input: $input) {
        users { id typeSpecificProps } progress cursor { page lastId hasMore } } }`,
      input(more),
    )
  const report = (userId: number, more?: object) =>
    ask(userId, 'query ($input: PolicyDashboardInput!) { getPolicyDashboardReport(input: $input) }', input(more))
  const policiesOf = (userId: number, memberId: number) =>
    ask(userId, 'query ($input: UserPoliciesInput!) { getUserPolicies(input: $input) }', input({ userId: memberId }))
  return { tenant, room, list, report, policiesOf }
}

test('members and totals count the same policies: those in force, for those who are still there', async () => {
  const { list, policiesOf } = openTenant()
  const rows = [BEN, EVA, FARID].map((id) => ({
    id,
    typeSpecificProps: { policyCount: 2, accepted: id === EVA ? 2 : 1 },
  }))
  // Totals count members, not acceptances: of the four acceptances only Eva's two make a complete
  // set, hence 1.
  const progress = { policyCount: 2, userCount: 3, totalCompleted: 1 }
  expect(await list(FARID)).toMatchObject({ users: rows, progress })
  // The order is by age, although the posts are stored the other way round.
  expect(await policiesOf(FARID, BEN)).toEqual([
    { postId: 1, name: 'Gifts &amp; guests 1', completed: true },
    { postId: 2, name: 'Gifts &amp; guests 2', completed: false },
  ])
})

test('the report has exactly the members that the list is narrowed to', async () => {
  const { tenant, list, report } = openTenant()
  const filters = { completeness: 'incomplete', searchValue: 'farid' }
  // Ben is incomplete too, with 1 of 2, but the search text leaves only Farid. The totals ignore
  // both filters and stay at 3.
  expect(await list(BEN, filters)).toMatchObject({ users: [{ id: FARID }], progress: { userCount: 3 } })
  expect(await report(BEN, { ...filters, email: 'ben@harbour.example' })).toBe(true)
  expect(tenant.data.outbox).toEqual([{ kind: 'report', to: 'ben@harbour.example', name: 'Policies: Farid Nazari' }])
  expect(await report(BEN, filters)).toMatch(/address/)
  expect(await list(BEN, { completeness: 'Incomplete' })).toMatch(/completeness/)
})

test('without policies nobody is behind, and without members nothing is accepted', async () => {
  // Having accepted 0 of 0 counts as complete, so the filter finds nobody.
  expect(await openTenant([]).list(BEN, { completeness: 'incomplete' })).toMatchObject({ users: [] })
  const { room, list } = openTenant()
  room.memberIds = []
  expect(await list(BEN)).toMatchObject({ users: [], progress: { policyCount: 2, userCount: 0, totalCompleted: 0 } })
})

test('what members have accepted is for the room and for administrators', async () => {
  const { list, report, policiesOf } = openTenant()
  // Ada is not among memberIds, yet she is answered; Dmitri, who isn't either, is refused below.
  expect(await list(ADA)).toMatchObject({ progress: { userCount: 3 } })
  for (const answer of [list(DMITRI), report(DMITRI, { email: 'a@b' }), policiesOf(DMITRI, EVA)])
    expect(await answer).toMatch(/^Only members/)
  expect(await policiesOf(EVA, DMITRI)).toMatch(/no such member/)
})

test('who has accepted everything meanwhile moves nobody off the next page', async () => {
  const { tenant, room, list } = openTenant([[]])
  // 35 members are more than one page holds, so a second request is needed.
  room.memberIds = tenant.data.members.slice(30, 65).map(({ id }) => id)
  const input = { completeness: 'incomplete' }
  const first = await list(ADA, input)
  // Both ends of the first page now drop out of the filter. Paging by offset would skip two
  // members, and lastId names somebody who is no longer in the list.
  for (const { id } of [first.users[0], first.users.at(-1)])
    tenant.data.posts[0]!.answers![id] = { response: 1, checkedIn: false }
  const { page, lastId, hasMore } = first.cursor
  const second = await list(ADA, { ...input, cursor: { page, lastId } })
  const ids = [first, second].flatMap(({ users }) => users.map(({ id }: { id: number }) => id))
  expect(ids).toEqual(room.memberIds)
  expect([hasMore, second.cursor.hasMore]).toEqual([true, false])
})
