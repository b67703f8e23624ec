/*
 * Checks repeating events at two levels. The table gives a rule to occurrencesOf and compares the
 * dates that come out; the long test publishes such an event through GraphQL and follows the posts
 * made from it. Both convert with at and read, so that times are compared as clocks in one zone
 * show them. The steps of the long test build on each other and can't change places.
 */
import { Temporal } from 'temporal-polyfill'
import { expect, test } from 'vitest'
import type { RecurrenceRule } from '../../app/_components/Post/fieldTypes/EventDatetime/Repeat/RecurrenceRule'
import { type EventTimes, timesOf } from './data/eventTimes'
import { occurrencesOf } from './data/occurrences'
import { createTenant } from './tenant'

const zone = 'America/New_York'
/**
 * Takes the time on the clock in that zone and gives seconds. From 12 to 14 March 2027 at 09:30
 * only 47 hours pass, so a rule that added days of 24 hours would end up at 10:30.
 */
const at = (time: string) => Temporal.ZonedDateTime.from(`${time}[${zone}]`).epochMilliseconds / 1000
/**
 * The way back, without the offset. A time that is missing becomes NaN, on which Temporal throws,
 * so it can't slip through a comparison.
 */
const read = (seconds: unknown) =>
  `${Temporal.Instant.fromEpochMilliseconds(Number(seconds) * 1000)
    .toZonedDateTimeISO(zone)
    .toPlainDateTime()}`

// Summer time begins there on 14 March 2027.
test.each<[string, RecurrenceRule, string[]]>([
  ['03-12', { repeat: 'daily', interval: '2', count: '3' }, ['03-12', '03-14', '03-16']],
  ['03-12', { repeat: 'daily', interval: 1, until: '2027-03-13', count: null }, ['03-12', '03-13']],
  ['03-12', { repeat: 'weekly', interval: 1, count: 2 }, ['03-12', '03-19']],
  ['03-12', { repeat: 'weekly', interval: 1, weekDays: '', count: 2 }, ['03-12', '03-19']],
  [
    '03-10',
    { repeat: 'weekly', interval: 2, weekDays: 'MO,WE,SU', count: 5 },
    ['03-10', '03-14', '03-22', '03-24', '03-28'],
  ],
  // A Saturday.
  ['03-13', { repeat: 'weekly', interval: 1, weekDays: 'MO,TU,WE,TH,FR', count: 2 }, ['03-15', '03-16']],
  ['01-31', { day: '31', repeat: 'monthly', interval: 1, count: 3 }, ['01-31', '03-31', '05-31']],
  ['01-31', { day: '', repeat: 'monthly', interval: 2, until: '2027-06-01' }, ['01-31', '03-31', '05-31']],
  [
    '03-09',
    { repeat: 'monthly', interval: 1, monthRepeatType: 'weekOfMonthDayOfWeek', pos: 2, weekDays: 'TU', count: 3 },
    ['03-09', '04-13', '05-11'],
  ],
  ['03-26', { repeat: 'monthly', interval: 1, pos: -1, weekDays: 'FR', count: 3 }, ['03-26', '04-30', '05-28']],
  ['03-05', { day: 5, month: 'March', repeat: 'yearly', interval: 1, until: '2027-12-31' }, ['03-05']],
  // What another kind of rule has left behind doesn't count, nor does an end that is none.
  ['03-12', { repeat: 'monthly', monthRepeatType: 'dayOfMonth', day: 12, pos: 3, count: 2 }, ['03-12', '04-12']],
  ['03-12', { repeat: 'daily', interval: 1, count: '' }, ['03-12']],
])('from %s on, %o', (start, recurring, days) => {
  const times: EventTimes = {
    start_datetime: at(`2027-${start}T09:30`),
    end_datetime: at(`2027-${start}T11:00`),
    creator_timezone: zone,
    recurring,
    lockout_datetime: at(`2027-${start}T08:00`),
    attendanceLockout_datetime: 86_400,
  }
  // Weeks begin on Monday: every second week on MO, WE and SU from Wednesday the 10th gives the
  // 10th and 14th, skips a week and goes on with the 22nd. A count is of events, not of weeks or
  // months. Months without a 31st are left out and don't use it up. A start that doesn't fit the
  // rule is no event itself: from Saturday the 13th, working days begin on the 15th.
  const dates = occurrencesOf(times)
  expect(dates.map(({ start_datetime }) => read(start_datetime))).toEqual(days.map((day) => `2027-${day}T09:30:00`))
  const last = dates.at(-1)!
  expect([last.end_datetime, last.lockout_datetime].map(read)).toEqual([
    `2027-${days.at(-1)}T11:00:00`,
    `2027-${days.at(-1)}T08:00:00`,
  ])
  // Unlike the other times, attendanceLockout_datetime doesn't move with the event, and each one
  // carries the whole rule unchanged.
  expect(last).toMatchObject({ recurring, attendanceLockout_datetime: 86_400 })
})

const [BEN, EVA] = [2, 5]
const ROOM = 4
const GET_TOGETHERS = 15

test('an event becomes a series, of which one or all from there on are changed, answered and deleted', async () => {
  const tenant = createTenant()
  async function run(operation: string, input: object, userId = BEN) {
    const type = operation === 'publishPost' ? 'UpdatePostInput' : 'SetViewerInputInput'
    const query = `mutation ($input: ${type}!) {
      post: ${operation}(input: $input) { id recurring { isRecurring isLeading isSplit isProcessing } }
    }`
    const { data, errors } = (await tenant.execute({ query, variables: { input } }, userId)) as {
      data: { post: { id: number; recurring: object } }
      errors?: { message: string }[]
    }
    if (errors) throw new Error(errors[0]!.message)
    return data.post
  }
  const heard = tenant.events.subscribe('recurringEventsDoneProcessing')({ folderId: null })
  const done = async () => [(await heard.next()).value, (await heard.next()).value]
  // Looks the posts up anew at each call, as the steps below replace some. The slice makes
  // 03-02T19 of 2099-03-02T19:00:00.
  const series = () =>
    tenant.data.posts
      .filter(({ content, deleted }) => content.title.startsWith('Choir') && !deleted)
      .map((post) => ({ post, day: read(timesOf(post)!.start_datetime).slice(5, 13), title: post.content.title }))
  const days = () => series().map(({ day }) => day)
  const answers = () => series().map(({ post }) => post.answers?.[EVA]?.response)

  const recurring = { repeat: 'weekly', interval: 1, weekDays: 'MO', until: null, count: 4 }
  const times = { start_datetime: at('2099-03-02T19:00'), creator_timezone: zone, recurring }
  const write = (value: object) => ({ form: { event_datetime: { value } } })
  const begin = `mutation { post: createPostDraft(input: { folderId: ${GET_TOGETHERS} }) { id } }`
  const { data } = (await tenant.execute({ query: begin }, BEN)) as { data: { post: { id: number } } }
  const postId = data.post.id
  const content = { title: 'Choir', ...write(times) }
  // The flag sets how far a change reaches: with it the post and those after it, without it the
  // post alone. The answer comes while the series is still in the making, so done is awaited
  // before anything is counted.
  const published = await run('publishPost', { postId, content, isRecurringTemplateSaveType: true })
  expect(published.recurring).toEqual({ isRecurring: true, isLeading: true, isSplit: false, isProcessing: true })
  expect(await done()).toEqual([{ recurringEventsDoneProcessing: false }, { recurringEventsDoneProcessing: true }])
  expect(days()).toEqual(['03-02T19', '03-09T19', '03-16T19', '03-23T19'])
  expect(series().map(({ post }) => post.roomId)).toEqual([ROOM, ROOM, ROOM, ROOM])

  const [, second, third, fourth] = series().map(({ post }) => post.id)
  // This answers for the second, third and fourth; the next call then changes the third alone. In
  // the other order its answer would be overwritten.
  await run('setViewerInput', { postId: second, value: 'Attending', isRecurringTemplateSaveType: true }, EVA)
  await run('setViewerInput', { postId: third, value: 'Not Attending' }, EVA)
  expect(answers()).toEqual([undefined, 'Attending', 'Not Attending', 'Attending'])

  // One event alone: its rule stays that of the series.
  const later = { ...times, start_datetime: at('2099-03-09T20:00'), recurring: 'none' }
  // The 'none' that is sent along doesn't take the event out of its series. No other events are
  // made, so there is no processing to wait for.
  const alone = await run('publishPost', { postId: second, content: write(later) })
  expect(alone.recurring).toEqual({ isRecurring: true, isLeading: false, isSplit: true, isProcessing: false })
  expect([days()[1], timesOf(series()[1]!.post)?.recurring]).toEqual(['03-09T20', recurring])

  // All from the third on: the series doesn't grow by that, and what was answered to them is lost.
  const moved = { ...times, start_datetime: at('2099-03-16T18:00') }
  // The rule still says four, but two events lie before this one, so two remain: 16 and 23 March.
  // Counted afresh, it would reach into April.
  const input = {
    postId: third,
    content: { title: 'Choir, early', ...write(moved) },
    isRecurringTemplateSaveType: true,
  }
  await run('publishPost', input)
  await done()
  expect(days()).toEqual(['03-02T19', '03-09T20', '03-16T18', '03-23T18'])
  expect(answers()).toEqual([undefined, 'Attending', undefined, undefined])
  expect(series().map(({ title }) => title)).toEqual(['Choir', 'Choir', 'Choir, early', 'Choir, early'])
  // The third post keeps its id, while the fourth is marked as deleted and another post takes its
  // place.
  expect(tenant.data.posts.find(({ id }) => id === fourth)?.deleted).toBe(true)

  const remove = (id?: number, all = false) =>
    tenant.execute({ query: `mutation { deletePost(postId: ${id}, isRecurringTemplateSaveType: ${all}) { id } }` }, BEN)
  await remove(postId)
  expect(days()).toEqual(['03-09T20', '03-16T18', '03-23T18'])
  // Reaches the post that replaced the fourth as well, but not the second, which lies before it.
  await remove(third, true)
  expect(days()).toEqual(['03-09T20'])
})
