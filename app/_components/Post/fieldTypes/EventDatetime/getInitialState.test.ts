/*
 * Checks how a new event is proposed and how a stored one is made ready for editing: days moved to
 * local midnights, gaps filled, impossible lockouts replaced, and the zone settled. Expected
 * instants are printed in the zone of the run, so that the cases hold wherever that is.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import type { EventDatetimeValue } from './EventDatetimeValue'
import { createEvent, getInitialState, settleZone } from './getInitialState'

const local = (instant?: number | null) => instant && dayjs.unix(instant).format('YYYY-MM-DD HH:mm:ss')
const zone = Intl.DateTimeFormat().resolvedOptions().timeZone

// Minutes are rounded up to a quarter: 7 gives 15, and 50 gives 60, which is midnight of the next
// day. Seconds are dropped first of all from the reckoning, so 10:45:30 starts at 10:45 and not at
// 11:00.
test.each([
  ['10:07', '2024-03-05 10:15:00'],
  ['10:45:30', '2024-03-05 10:45:00'],
  ['23:50', '2024-03-06 00:00:00'],
])('a new event proposed at %s starts at %s', (now, start) =>
  expect(local(createEvent(new Date(`2024-03-05T${now}`)).start_datetime)).toBe(start),
)

// Midnight there is another day in most other zones, and in one of these two wherever the test runs.
test.each([
  ['America/Los_Angeles', '-08:00', '-07:00'],
  ['Pacific/Auckland', '+13:00', '+13:00'],
])(
  'days chosen in %s stay the same days, also when summer time begins between them',
  (creator_timezone, winter, summer) => {
    const stored = {
      start_datetime: Date.parse(`2026-03-07T00:00:00${winter}`) / 1000,
      end_datetime: Date.parse(`2026-03-10T00:00:00${summer}`) / 1000,
      creator_timezone,
    }
    const days = getInitialState({ ...stored, allDayChecked: true })
    expect([days.start_datetime, days.end_datetime].map(local)).toEqual(['2026-03-07 00:00:00', '2026-03-10 00:00:00'])
    // Opening an event again must change nothing: its days are now midnights of the zone that it
    // names.
    expect(getInitialState(days)).toEqual(days)
    // Without the all-day mark the instants stay untouched, and only the zone becomes the local
    // one.
    expect(getInitialState(stored)).toMatchObject({ ...stored, creator_timezone: zone })
  },
)

test('only a series with times keeps its zone', () => {
  const creator_timezone = 'Pacific/Chatham'
  const recurring = { repeat: 'weekly', interval: 1, weekDays: 'TU', count: 5 } as const
  const series = { start_datetime: 1_800_000_000, creator_timezone, recurring }
  expect(getInitialState(series)).toMatchObject(series)
  // Each lacks one condition for a zone of its own: the first doesn't repeat, the second has no
  // times.
  const others = [{ ...series, recurring: 'none' } as const, { ...series, allDayChecked: true }]
  for (const event of others) expect(settleZone(event)).toEqual({ ...event, creator_timezone: zone })
})

test('what is missing is filled in, and what is unknown stays', () => {
  const start_datetime = 1_800_000_000
  const stored = { start_datetime, reminders: [15, '60'], colour: 'red' } as EventDatetimeValue
  const event = {
    start_datetime,
    end_datetime: null,
    creator_timezone: zone,
    recurring: 'none',
    lockout: null,
    lockout_datetime: null,
    attendanceLockout: null,
    attendanceLockout_datetime: null,
  }
  expect(getInitialState(stored)).toEqual({ ...event, reminders: [15, 60], colour: 'red' })
  expect(getInitialState({ start_datetime })).toEqual({ ...event, reminders: [-1] })
  // An end that is there but undefined means one still to be filled in, so it must not become
  // null, which says that there is none.
  expect(getInitialState({ start_datetime, end_datetime: undefined })).toHaveProperty('end_datetime', undefined)
})

// A lockout is replaced by the default of 86,400 only if the moment worked out from it isn't after
// 0. A lockout of 0 is a value and stays.
test.each([
  [0, 0],
  [-7200, -7200],
  [1_799_990_000, 1_799_990_000],
  [-172_800_000, 86_400], // long before all events
])('the lockout %d is taken as %d', (lockout_datetime, taken) =>
  expect(getInitialState({ start_datetime: 1_800_000_000, lockout_datetime }).lockout_datetime).toBe(taken),
)
