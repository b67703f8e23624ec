/*
 * Checks how a help desk room counts its tickets, who may choose the extra fields that are
 * counted, and how edits and approval change a ticket. Each test calls openTenant, which starts a
 * tenant, replaces its posts with tickets built from short descriptions and returns helpers bound
 * to that room. The helpers send GraphQL queries as a given member, so rights are tested along
 * with numbers. Counts are checked twice: as numbers, and by following their links to the list of
 * posts.
 */
import { mapValues } from 'es-toolkit'
import { type Answer, startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'
import { createComment } from './data/comments'
import { createPost } from './data/createPost'
import { formOf } from './data/forms'
import { now } from './now'

const [ADA, BEN, DMITRI, EVA, AINO] = [1, 2, 4, 5, 7]
/**
 * In seconds, as the timestamps are.
 */
const [HOUR, DAY] = [3600, 24 * 3600]

interface Ticket {
  title: string
  /** In days. */
  age: number
  /**
   * Plain values by field name; openTenant wraps them as a post stores them.
   */
  form?: object
  /** In hours after it was written. */
  answeredAfter?: number
  closedAfter?: number
}
const to = (...ids: number[]) => ids.map((user_id) => ({ user_id }))
/**
 * The ages fall on both sides of the 7 and 30 days that are asked for below. Two tickets have no
 * ticket_status, and the last has no urgency, so missing values are covered too.
 */
const all: Ticket[] = [
  { title: 'Old', age: 90, closedAfter: 4, form: { ticket_status: 'Closed', urgency: 'Low', assigned_to: to(AINO) } },
  {
    title: 'Last month',
    age: 20,
    answeredAfter: 1,
    form: { urgency: 'Low', ship: 'A&B, 50%+', assigned_to: to(AINO) },
  },
  { title: 'New', age: 1, answeredAfter: 3, form: { urgency: 'High', ship: 'MS Polaris', assigned_to: to(AINO, BEN) } },
  { title: 'Closed', age: 1, closedAfter: 2, form: { ticket_status: 'Closed', assigned_to: to(BEN) } },
]

const dashboard = 'query ($input: HelpDeskDashboardInput!) { getHelpDeskDashboard(input: $input) }'
const list = 'query ($input: GetListInput!) { getPostList(input: $input) { postList { content { title } } } }'
const choose = `mutation ($input: SetCustomHelpDeskDashboardFieldsInput!) {
  setCustomHelpDeskDashboardFields(input: $input) }`
const edit = 'mutation ($input: UpdatePostInput!) { publishPost(input: $input) { id typeSpecificProps } }'

/** The tickets are the only posts, and stand in Aino's help desk. */
function openTenant(tickets = all) {
  const { tenant, ask } = startTenant()
  const room = tenant.data.rooms.find(({ name }) => name === 'Ship IT')!
  const { id: roomId, folders } = room
  // Replaces all posts, so the expected counts depend on these tickets alone. Ids follow the order
  // of the list, from 1.
  tenant.data.posts = tickets.map(({ title, age, form = {}, answeredAfter, closedAfter }, place) => {
    const createdTimestamp = now() - age * DAY
    const facts = { id: place + 1, userId: EVA, roomId, folderId: folders[0]!.id, formId: formOf('help_desk').id }
    const post = createPost({ ...facts, createdTimestamp }, title)
    post.content.form = mapValues(form, (value, name) => ({ name: `${name}`, value }))
    // Stays undefined for a ticket without closedAfter, which is thus not closed.
    post.closedTimestamp = closedAfter && createdTimestamp + closedAfter * HOUR
    // The first comment is the author's own.
    const comment = (id: number, userId: number, hours: number) =>
      createComment({ id, userId, createdTimestamp: createdTimestamp + hours * HOUR }, '<p>!</p>')
    // Only the middle comment should set the response time: the author's own at half an hour and
    // the later one at nine hours must not change it.
    post.comments = answeredAfter ? [comment(1, EVA, 0.5), comment(2, AINO, answeredAfter), comment(3, AINO, 9)] : []
    return post
  })
  // With daysBack 0 there is no limit: even the ticket of 90 days ago is counted.
  const read = (userId = BEN, daysBack = 0): Promise<Answer> => ask(userId, dashboard, { input: { roomId, daysBack } })
  /** The titles that a count leads to, as the client asks for them. */
  async function follow(href: string, daysBack: string | number = 'all', userId = BEN) {
    // Only the part after "?" is kept, and parsing decodes it. A value such as "A&B, 50%+"
    // therefore finds its ticket only if the link was encoded properly.
    const extraParams = new URLSearchParams(`${href}&days_back=${daysBack}`.split('?')[1])
    const filters = { folderValue: extraParams.get('folder'), extraParams: `${extraParams}` }
    const { postList } = await ask(userId, list, { input: { type: 'typeOverride', id: roomId, filters } })
    return postList.map(({ content }: Answer) => content.title)
  }
  const setFields = (userId: number, names: string[]) =>
    ask(userId, choose, { input: { roomId, customHelpDeskDashboardFields: names } })
  const write = (userId: number, postId: number, form: object) =>
    ask(userId, edit, { input: { postId, content: { form: mapValues(form, (value) => ({ value })) } } })
  return { tenant, ask, room, read, follow, setFields, write }
}
/**
 * Leaves out the links, which are tested by following them.
 */
const countsOf = (rows: Answer[]) => rows.map(({ name, count }) => [name, count])

// The summary holds open tickets, closed tickets, mean time to the first answer and mean time to
// closing. Without a limit the answers took 1 and 3 hours, so 2 on average, and the closings 4 and
// 2, so 3. Within 30 days "Old" drops out, which leaves one closing after 2 hours.
test.each([
  [0, [2, 2, 2 * HOUR, 3 * HOUR]],
  [30, [2, 1, 2 * HOUR, 2 * HOUR]],
  [7, [1, 1, 3 * HOUR, 2 * HOUR]],
])('within %i days a help desk counts its tickets, and each count leads to them', async (daysBack, summary) => {
  const { read, follow, setFields } = openTenant()
  // No ticket has a field "gone"; it must come back with an empty map instead of failing the whole
  // answer.
  await setFields(AINO, ['ship', 'gone'])
  const answer = await read(BEN, daysBack)
  expect(answer.summary.map(({ count }: Answer) => count)).toEqual(summary)
  const { status, urgency, assignees, customMaps } = answer
  const [ships, gone] = customMaps
  expect([ships.fieldName, gone]).toEqual(['ship', { fieldName: 'gone', fieldMap: [] }])
  // A link says "all" where the query says 0, hence the fallback below.
  for (const { name, count, href } of [...status, ...urgency, ...assignees.open, ...ships.fieldMap])
    expect((await follow(href, daysBack || 'all')).length, name).toBe(count)
})

test('counts stand in the order of the choices, and members by their number of tickets', async () => {
  const { read, follow } = openTenant()
  const { status, urgency, assignees, customMaps } = await read()
  // No fields are chosen yet, so customMaps is undefined. The two tickets without a status count
  // as pending, while the one without an urgency is left out: 1 + 2 makes three of four. High
  // stands first although Low has more.
  expect([customMaps, countsOf(status), countsOf(urgency)]).toEqual([
    undefined,
    [
      ['Pending approval', 2],
      ['Closed', 2],
    ],
    [
      ['High', 1],
      ['Low', 2],
    ],
  ])
  // "New" is assigned to both members and counts for each, so four tickets give 3 + 2.
  expect(mapValues(assignees, countsOf)).toEqual({
    assigned: [
      ['Aino Berg', 3],
      ['Ben Okafor', 2],
    ],
    open: [
      ['Aino Berg', 2],
      ['Ben Okafor', 1],
    ],
    closed: [
      ['Aino Berg', 1],
      ['Ben Okafor', 1],
    ],
  })
  expect(await follow(assignees.open[0].href)).toEqual(['New', 'Last month'])
})

test('owners and administrators choose the fields, which everybody then finds in the room', async () => {
  const { ask, room, setFields } = openTenant()
  const chosen = async () => {
    // Read as Ben, who may not choose the fields himself but must see the choice.
    const { typeSpecificProps } = await ask(BEN, `{ getRoom(roomId: ${room.id}) { typeSpecificProps } }`)
    return typeSpecificProps.dashboards.find(({ key }: Answer) => key === 'helpdesk').customSettings
  }
  expect(await setFields(BEN, [])).toMatch(/^Only owners/)
  expect(await setFields(DMITRI, [])).toBe('There is no such room')
  // Neither refused attempt may have stored anything.
  expect(await chosen()).toBeUndefined()
  // The second choice is empty and must replace the first, not add to it.
  for (const [userId, names] of [
    [AINO, ['ship', 'urgency']],
    [ADA, []],
  ] as const) {
    expect(await setFields(userId, [...names])).toBe(true)
    expect(await chosen()).toEqual({ customHelpDeskDashboardFields: names })
  }
})

test('a field that is for owners is neither counted for others nor found by them', async () => {
  const { tenant, read, follow, setFields } = openTenant()
  tenant.data.forms.flatMap(({ fields }) => fields).find(({ name }) => name === 'ship')!.security = 'owners_only'
  await setFields(AINO, ['ship'])
  const ships = async (userId: number) => (await read(userId)).customMaps[0].fieldMap
  // Aino's link is taken because Ben gets none of his own.
  const [{ href }] = await ships(AINO)
  // Ben finds nothing even with a working link, so the filter itself must respect the field's
  // rights. The same link still leads Aino to "New".
  expect([await ships(BEN), await follow(href), await follow(href, 'all', AINO)]).toEqual([[], [], ['New']])
})

test('a ticket is closed by an edit, and open again after another', async () => {
  const { tenant, read, write } = openTenant([{ title: 'Printer', age: 2 }])
  const [post] = tenant.data.posts
  const counts = async () => (await read()).summary.map(({ count }: Answer) => count)
  // Whoever reads it may say how far it is, and nothing else.
  expect(await write(BEN, 1, { urgency: 'Low' })).toMatch(/^You may not/)
  const { typeSpecificProps } = await write(BEN, 1, { ticket_status: 'Closed' })
  expect(typeSpecificProps.status).toBe('Closed')
  const [open, closed, , closeTime] = await counts()
  // Closed just now and written two days ago, which makes 48 hours; rounding absorbs the seconds
  // that the test takes.
  expect([open, closed, Math.round(closeTime / HOUR)]).toEqual([0, 1, 48])

  // Moves the closing a day back, so that the next edit would show if it set the time again: 48
  // hours instead of 24.
  post!.closedTimestamp! -= DAY
  await write(EVA, 1, { urgency: 'High' })
  expect(Math.round((await counts())[3] / HOUR)).toBe(24)
  // Reopening takes the closing time away as well, and a mean over no tickets is 0.
  await write(BEN, 1, { ticket_status: 'Pending approval' })
  expect(await counts()).toEqual([1, 0, 0, 0])
})

test('owners approve a ticket, whichever way it says that it waits', async () => {
  const { tenant, ask } = openTenant([
    { title: 'By a field', age: 1, form: { ticket_status: 'Pending approval' } },
    { title: 'By nothing', age: 1 },
  ])
  // Both a stored "Pending approval" and a missing status must end as "In progress".
  for (const { id } of tenant.data.posts) {
    const { typeSpecificProps } = await ask(AINO, `mutation { approvePost(postId: ${id}) { typeSpecificProps } }`)
    expect(typeSpecificProps.status).toBe('In progress')
  }
})
