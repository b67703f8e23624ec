/*
 * Tests the answers that members give to a post's form: who may answer, until when, how seats are
 * counted, and what those who may edit the post can see and set. `openTenant` reshapes a sample
 * post and its room, then returns `set` to replace a field of the form and `run` to send one of
 * the `operations` as some member. Each operation names its field `result`, so `run` can unpack
 * them all alike. It throws the first error's message, which lets the tests expect refusals as
 * rejections.
 */
import { expect, test } from 'vitest'
import { formOf } from './data/forms'
import { createTenant } from './tenant'

const [ADA, BEN, CHIARA, EVA] = [1, 2, 3, 5]
const DAY = 24 * 3600
const operations = {
  answer: `mutation ($input: SetViewerInputInput!) {
    result: setViewerInput(input: $input) { content { form } typeSpecificProps }
  }`,
  setAnswer: 'mutation ($input: AdminSetViewerInputInput!) { result: adminSetViewerInput(input: $input) }',
  checkIn: 'mutation ($input: AdminCheckInUserInput!) { result: adminCheckInUser(input: $input) }',
  report: 'mutation ($input: SendPostReportInput!) { result: sendViewerInputReport(input: $input) }',
  remind: `mutation ($postId: Int!) { result: renotifyPostUsersWhoHaventResponded(postId: $postId) }`,
  follow: `query ($input: ViewerInputStateInput!) {
    result: getPostViewerInputStats(input: $input) {
      id users { response checkedIn user { id status } } counts { all noResponse requestedStatus }
    }
  }`,
}

/** A post by Ben that asks the first six members. */
function openTenant(form = 'event') {
  const tenant = createTenant()
  const post = tenant.data.posts.find((each) => each.formId === formOf(form).id && each.roomId)!
  // Drops the answers of the sample data, so that counts start at nothing, and makes Ben the
  // author, through which he may edit the post.
  Object.assign(post, { answers: undefined, userId: BEN })
  const room = tenant.data.rooms.find(({ id }) => id === post.roomId)!
  // The counts below rely on exactly these six, and on nobody having rights as an owner of the
  // room.
  Object.assign(room, { memberIds: [1, 2, 3, 4, 5, 6], ownerIds: [] })
  // Replaces the whole field: a later `set` of the same name must repeat what it wants to keep,
  // such as `start_datetime`.
  const set = (name: string, value: object) => Object.assign(post.content.form, { [name]: { name, value } })
  async function run(operation: keyof typeof operations, userId: number, input: object = {}) {
    // Has both shapes at once, since `remind` takes a bare `postId` and the others an `input`.
    // GraphQL ignores variables that an operation doesn't declare.
    const variables = { postId: post.id, input: { postId: post.id, ...input } }
    const { data, errors } = (await tenant.execute({ query: operations[operation], variables }, userId)) as {
      // biome-ignore lint/suspicious/noExplicitAny: whatever was asked for
      data: any
      errors?: { message: string }[]
    }
    if (errors) throw new Error(errors[0]!.message)
    return data.result
  }
  return { tenant, post, set, run }
}

const [yes, no] = ['Attending', 'Not Attending']
const late = { signUp: 'It is too late to sign up', cancel: 'It is too late to cancel' }
/**
 * Tomorrow at this time, in seconds rather than the milliseconds of `Date.now()`.
 */
const start = Math.floor(Date.now() / 1000) + DAY
const closedAt = (lockout_datetime: unknown) => ({ lockout: true, lockout_datetime })
const fullAt = (attendanceLockout_datetime?: unknown) => ({ attendanceLockout: true, attendanceLockout_datetime })

// A lockout is either a number of seconds before the start or an instant. With the start a day
// ahead, 2 * DAY closed the sign-up a day ago, while DAY / 2, here as the text "43200", closes it
// in twelve hours. `start - 2 * DAY` is an instant a day ago. Without a value the start itself
// counts. Declining stays possible for somebody who holds no seat.
test.each<[string, object, string, string | undefined]>([
  ['a member', {}, yes, undefined],
  ['an event that is over', { start_datetime: start - 2 * DAY }, no, 'The event is over'],
  ['whole days that have begun', { start_datetime: start - DAY, allDayChecked: true }, yes, undefined],
  ['seconds before the start', fullAt(2 * DAY), yes, late.signUp],
  ['seconds that are still to come', fullAt(`${DAY / 2}`), yes, undefined],
  ['an instant', fullAt(start - 2 * DAY), yes, late.signUp],
  ['a start to come', fullAt(), yes, undefined],
  ['a start that has passed', { ...fullAt(), start_datetime: start - 2 * DAY, end_datetime: start }, yes, late.signUp],
  ['somebody who declines late', fullAt(2 * DAY), no, undefined],
  ['somebody who never signed up', closedAt(2 * DAY), no, undefined],
])('an answer by %s', async (_, times, value, refusal) => {
  const { set, run } = openTenant()
  // `times` comes last, so a row can move the start as well as add a lockout.
  set('event_datetime', { start_datetime: start, ...times })
  const answer = run('answer', EVA, { value })
  if (refusal) await expect(answer).rejects.toThrow(refusal)
  else expect((await answer).content.form.viewer_input.value.viewer_input).toBe(value)
})

test('the last seat goes to one member, who keeps it until it is too late to cancel', async () => {
  const { set, run } = openTenant()
  set('event_datetime', { start_datetime: start })
  set('viewer_input', { max_responses: 1 })
  const { content, typeSpecificProps } = await run('answer', EVA, { value: yes })
  // The form shows the caller's own answer beside the limit and the number of seats taken.
  expect(content.form.viewer_input.value).toEqual({ viewer_input: yes, max_responses: 1, total_attending: 1 })
  expect(typeSpecificProps.status).toBe(yes)
  await expect(run('answer', CHIARA, { value: yes })).rejects.toThrow('No seat is left')
  const declined = await run('answer', CHIARA, { value: no })
  // Chiara sees her own refusal, but the 1 is still Eva's seat: declining takes none.
  expect(declined.content.form.viewer_input.value).toEqual({ viewer_input: no, max_responses: 1, total_attending: 1 })
  // With 0 or null Eva can still cancel, as the start is a day ahead. The other two both mean a
  // day ago, once as seconds before the start and once as an instant.
  for (const [lockout, refusal] of [[0], [2 * DAY, late.cancel], [start - 2 * DAY, late.cancel], [null]] as const) {
    set('event_datetime', { start_datetime: start, ...closedAt(lockout) })
    // Where cancelling works Eva signs up again at once, as the next round needs a seat that she
    // could give up.
    if (refusal) await expect(run('answer', EVA, { value: no })).rejects.toThrow(refusal)
    else await run('answer', EVA, { value: no }).then(() => run('answer', EVA, { value: yes }))
  }
})

test('only whom the post names may answer it, by themselves or by a group', async () => {
  const { set, run } = openTenant('inspection')
  // Eva is named herself and Ada is let in by the group; Chiara is neither.
  set('inspectors', [{ user_id: EVA }, { group_id: 2 }])
  await run('answer', EVA, { value: 'No' })
  await run('answer', ADA, { value: 'After repairs' })
  await expect(run('answer', CHIARA, { value: 'No' })).rejects.toThrow('does not ask this member')
  // Being asked isn't enough: the value must also be one of the form's answers.
  await expect(run('answer', EVA, { value: 'Perhaps' })).rejects.toThrow('none of the answers')
})

test('who may edit the post follows its answers, and sets them whatever the time', async () => {
  const { tenant, post, set, run } = openTenant()
  // The event was over a day ago, when members can no longer answer by themselves; the changes by
  // Ben below must work all the same.
  set('event_datetime', { start_datetime: start - 2 * DAY })
  for (const operation of ['setAnswer', 'checkIn', 'report', 'remind', 'follow'] as const) {
    // Spreading `false` adds nothing, so each operation gets just the fields that its input knows.
    // An unknown one would fail GraphQL's own check of the variables, with another message than
    // the one expected.
    const input = { ...(operation === 'setAnswer' && { value: no }), ...(operation === 'report' && { email: 'a@b.c' }) }
    const other = ['setAnswer', 'checkIn'].includes(operation) && { userId: ADA }
    await expect(run(operation, EVA, { ...input, ...other })).rejects.toThrow('Only who may edit the post')
  }
  await run('setAnswer', BEN, { userId: EVA, value: no })
  await run('setAnswer', BEN, { userId: 4, value: yes })
  // Chiara hasn't answered. Checking her in also records that she attends, as the list below
  // shows.
  await run('checkIn', BEN, { userId: CHIARA })
  // Eva has answered and still counts, Farid hasn't.
  for (const id of [EVA, 6]) tenant.data.members[id - 1]!.disabled = true

  const follow = async (responseFilter?: unknown, searchQuery?: string) => {
    const { id, users, counts } = await run('follow', BEN, { responseFilter, searchQuery })
    return { id, counts, ids: users.map(({ user }: { user: { id: number } }) => user.id), users }
  }
  const all = await follow('all')
  // Five of the six count, as Farid is disabled and silent. Ada and Ben haven't answered, which
  // makes `noResponse` 2. `requestedStatus` is the number that the filter finds, here all 5.
  expect(all.counts).toEqual({ all: 5, noResponse: 2, requestedStatus: 5 })
  expect(all.users).toEqual([
    { response: 'No Response', checkedIn: false, user: { id: ADA, status: 'active' } },
    { response: 'No Response', checkedIn: false, user: { id: BEN, status: 'active' } },
    { response: yes, checkedIn: true, user: { id: CHIARA, status: 'active' } },
    { response: yes, checkedIn: false, user: { id: 4, status: 'active' } },
    { response: no, checkedIn: false, user: { id: EVA, status: 'disabled' } },
  ])
  // The last one combines a filter with a search: of Chiara and Dmitri, who both attend, only he
  // matches 'dmit'.
  const found = [await follow('checked_in'), await follow('no_response'), await follow(yes), await follow(yes, 'dmit')]
  expect(found.map(({ ids }) => ids)).toEqual([[CHIARA], [ADA, BEN], [CHIARA, 4], [4]])
  // Each filter and search has an id of its own, so a client that caches by id keeps the four
  // results apart.
  expect(new Set(found.map(({ id }) => id)).size).toBe(4)
  tenant.setStrict(true)
  // In strict mode the id is the post's alone, and two different filters share it.
  expect([(await follow(yes)).id, (await follow(no)).id]).toEqual([`${post.id}`, `${post.id}`])
  // Setting an answer takes back the check-in, even when the answer stays the same.
  await run('setAnswer', BEN, { userId: CHIARA, value: yes })
  expect((await follow('checked_in')).ids).toEqual([])
})

test('a tick is a number, and whoever is silent has not ticked', async () => {
  const { run } = openTenant('training')
  await run('answer', EVA, { value: 1 })
  await run('answer', CHIARA, { value: 0 })
  // The text '1' is refused although the number 1 is an answer: values are compared with their
  // type.
  await expect(run('answer', ADA, { value: '1' })).rejects.toThrow('none of the answers')
  const count = async (responseFilter: unknown) =>
    (await run('follow', BEN, { responseFilter })).counts.requestedStatus as number
  // Eva ticked, which 1 and 'completed' both find. For 0 there are five: Chiara, who answered 0,
  // and the four who are silent. The text '0' finds nobody.
  expect([await count(1), await count('completed'), await count(0), await count('0')]).toEqual([1, 1, 5, 0])
})
