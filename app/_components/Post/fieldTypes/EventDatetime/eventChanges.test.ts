import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import type { EventDatetimeValue } from './EventDatetimeValue'
import { pickEnd, pickStart, shiftEvent, switchAllDay } from './eventChanges'

/** In March 2024. */
const at = (day: number, time = '00:00') => dayjs(`2024-03-${`${day}`.padStart(2, '0')}T${time}`).unix()
const shown = ({ start_datetime, end_datetime }: EventDatetimeValue) =>
  [start_datetime, end_datetime].map((instant) => instant && dayjs.unix(instant).format('D HH:mm'))
const event = (end_datetime: number | null, start_datetime = at(5, '09:00')) => ({ start_datetime, end_datetime })

test.each([
  ['without an end', null, at(5, '11:00'), ['5 11:00', '5 11:00']],
  ['that starts later than it ended', at(5, '10:00'), at(6, '11:00'), ['6 11:00', '6 11:00']],
  ['that starts earlier', at(5, '10:00'), at(5, '08:00'), ['5 08:00', '5 10:00']],
  ['without an end of its own that starts earlier', at(5, '09:00'), at(5, '08:00'), ['5 08:00', '5 08:00']],
])('an event %s', (_, end, picked, expected) => expect(shown(pickStart(event(end), picked))).toEqual(expected))

test('hours passed on the way to another start leave the end alone', () => {
  const before = event(at(5, '15:00'), at(5, '14:00'))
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
  for (const summerTime of [-3600, 0, 3600])
    expect(shown(shiftEvent(days, 7 * 86_400 + summerTime))).toEqual(['12 00:00', '13 00:00'])
})

test('a series that would be over before its new start gets another end', () => {
  const recurring = { repeat: 'daily', interval: 1, until: '2024-03-08', count: null } as const
  const series = { ...event(null), recurring }
  expect(pickStart(series, at(8, '23:00')).recurring).toBe(recurring)
  expect(pickStart(series, at(9)).recurring).toEqual({ ...recurring, until: '2024-04-08' })
  expect(shiftEvent(series, 7 * 86_400).recurring).toEqual({ ...recurring, until: '2024-04-11' })
})

test('the all-day switch puts the times aside and back', () => {
  const [days, times] = switchAllDay(event(at(6, '17:30')), {})
  expect([...shown(days), days.allDayChecked]).toEqual(['5 00:00', '6 00:00', true])
  const [back, none] = switchAllDay(days, times)
  expect([...shown(back), back.allDayChecked]).toEqual(['5 09:00', '6 17:30', false])
  expect(shown(switchAllDay(days, none)[0]), 'stored as days').toEqual(['5 00:00', '6 00:00'])
})

test('an end that was never set is missing in an event of days, and one picked there has no time yet', () => {
  const [days, times] = switchAllDay(event(null), {})
  expect(days).toHaveProperty('end_datetime', undefined)
  expect(shown(switchAllDay(pickEnd(days, at(5)), times)[0])).toEqual(['5 09:00', '5 09:00'])
})
