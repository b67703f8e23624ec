/*
 * Takes an event through picks of start and end, shifts and presses of the all-day switch, and
 * checks the value that comes out. Small helpers build events from days of March 2024 and print
 * start and end as clock text in the zone of the run; the series from other zones are mostly
 * compared as instants. Where one step depends on an earlier one, its result is handed on, as the
 * times that the switch puts aside are.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import type { EventDatetimeValue } from './EventDatetimeValue'
import { pickEnd, pickStart, shiftEvent, switchAllDay } from './eventChanges'

/** In March 2024. */
const at = (day: number, time = '00:00') => dayjs(`2024-03-${`${day}`.padStart(2, '0')}T${time}`).unix()
/**
 * An unset end passes through as it is, so null stays distinct from a date.
 */
const shown = ({ start_datetime, end_datetime }: EventDatetimeValue) =>
  [start_datetime, end_datetime].map((instant) => instant && dayjs.unix(instant).format('D HH:mm'))
const event = (end_datetime: number | null, start_datetime = at(5, '09:00')) => ({ start_datetime, end_datetime })

// In the last case the end equals the start, so it counts as none of the member's own and moves
// along to 8:00; otherwise 9:00 would stay behind as an end.
test.each([
  ['without an end', null, at(5, '11:00'), ['5 11:00', '5 11:00']],
  ['that starts later than it ended', at(5, '10:00'), at(6, '11:00'), ['6 11:00', '6 11:00']],
  ['that starts earlier', at(5, '10:00'), at(5, '08:00'), ['5 08:00', '5 10:00']],
  ['without an end of its own that starts earlier', at(5, '09:00'), at(5, '08:00'), ['5 08:00', '5 08:00']],
])('an event %s', (_, end, picked, expected) => expect(shown(pickStart(event(end), picked))).toEqual(expected))

test('hours passed on the way to another start leave the end alone', () => {
  const before = event(at(5, '15:00'), at(5, '14:00'))
  // 21:00 pushes the end to 21:00 as well. Only the end from before, handed in again, lets 15:00
  // return once the start is 9:00.
  const onTheWay = pickStart(before, at(5, '21:00'), before.end_datetime)
  expect(shown(pickStart(onTheWay, at(5, '09:00'), before.end_datetime))).toEqual(['5 09:00', '5 15:00'])
})

test('days are picked at their beginning, whatever the time', () => {
  const days = { ...event(null, at(5)), allDayChecked: true }
  expect(shown(pickEnd(pickStart(days, at(6, '17:20')), at(7, '17:21')))).toEqual(['6 00:00', '7 00:00'])
})

test('an event is shifted as a whole, and days stay whole', () => {
  expect(shown(shiftEvent(event(null), 86_400))).toEqual(['6 09:00', null])
  expect(shown(shiftEvent(event(at(5, '10:00')), -86_400))).toEqual(['4 09:00', '4 10:00'])
  const days = { ...event(at(6), at(5)), allDayChecked: true }
  // Seven days and an hour more or less are 7.04 or 6.96 days, and both round to 7.
  for (const summerTime of [-3600, 0, 3600])
    expect(shown(shiftEvent(days, 7 * 86_400 + summerTime))).toEqual(['12 00:00', '13 00:00'])
})

test('a series that would be over before its new start gets another end', () => {
  const recurring = { repeat: 'daily', interval: 1, until: '2024-03-08', count: null } as const
  const series = { ...event(null), recurring }
  // The last day still belongs to the series, so the very same rule object comes back. From the
  // 9th on it gets an end 30 days after the new start.
  expect(pickStart(series, at(8, '23:00')).recurring).toBe(recurring)
  expect(pickStart(series, at(9)).recurring).toEqual({ ...recurring, until: '2024-04-08' })
  expect(shiftEvent(series, 7 * 86_400).recurring).toEqual({ ...recurring, until: '2024-04-11' })
})

test('the all-day switch puts the times aside and back', () => {
  const [days, times] = switchAllDay(event(at(6, '17:30')), {})
  expect([...shown(days), days.allDayChecked]).toEqual(['5 00:00', '6 00:00', true])
  // The second press uses up the times and returns an empty record, with which days stay at
  // midnight.
  const [back, none] = switchAllDay(days, times)
  expect([...shown(back), back.allDayChecked]).toEqual(['5 09:00', '6 17:30', false])
  expect(shown(switchAllDay(days, none)[0]), 'stored as days').toEqual(['5 00:00', '6 00:00'])
})

test('an end that was never set is missing in an event of days, and one picked there has no time yet', () => {
  const [days, times] = switchAllDay(event(null), {})
  expect(days).toHaveProperty('end_datetime', undefined)
  // The picked end is midnight, before the start at 9:00, and no time was put aside for it, so it
  // takes the start's.
  expect(shown(switchAllDay(pickEnd(days, at(5)), times)[0])).toEqual(['5 09:00', '5 09:00'])
})

// On Tuesdays there, the last of them before summer time begins; in one of the two that is another day here.
test.each([
  ['America/Los_Angeles', '2024-03-05T20:00-08:00', '2024-03-12T20:00-07:00'],
  ['Pacific/Auckland', '2024-04-02T06:00+13:00', '2024-04-09T06:00+12:00'],
])('a series from %s has its days and its time there', (creator_timezone, first, next) => {
  const [start_datetime, later] = [first, next].map((time) => Date.parse(time) / 1000) as [number, number]
  const until = first.slice(0, 10)
  const series: EventDatetimeValue = {
    start_datetime,
    end_datetime: start_datetime + 3600,
    creator_timezone,
    recurring: { repeat: 'weekly', interval: 1, weekDays: 'TU', until, count: null },
  }
  expect(pickStart(series, start_datetime + 60).recurring).toEqual(series.recurring)
  // Between these two the clocks change, so seven times 24 hours would miss the time of day by an
  // hour.
  expect(shiftEvent(series, 7 * 86_400)).toMatchObject({ start_datetime: later, end_datetime: later + 3600 })
  const [days, times] = switchAllDay(series, {})
  expect(dayjs.unix(days.start_datetime).format('YYYY-MM-DD HH:mm')).toBe(`${until} 00:00`)
  // The zone put aside with the times wins over the one that the event has got meanwhile.
  expect(switchAllDay({ ...days, creator_timezone: 'Etc/UTC' }, times)[0]).toEqual({ ...series, allDayChecked: false })
})
