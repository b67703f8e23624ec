/*
 * Checks how dragged days and the time of day become the dates of a new event. Each row names the
 * last dragged day, the clock and the expected start, end and whole-day flag; the drag itself
 * begins on 13 March 2027 throughout.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { getNewEvent } from './getNewEvent'

afterEach(() => void vi.unstubAllEnvs())

const dayEnd = (day: number) => new Date(2027, 2, day, 23, 59, 59, 999)
/**
 * Cuts "Sat Mar 13 2027 10:00:00 GMT…" down to "Mar 13 2027 10:00", without weekday and seconds.
 */
const text = (seconds?: number | null) => `${new Date(seconds! * 1000)}`.slice(4, 21)

test.each([
  ['two days', 14, '10:07', ['Mar 13 2027 00:00', 'Mar 14 2027 00:00', true]],
  ['a day', 13, '10:00', ['Mar 13 2027 10:00', 'Mar 13 2027 11:00', false]],
  ['a day', 13, '10:07', ['Mar 13 2027 10:15', 'Mar 13 2027 11:15', false]],
  ['a day', 13, '22:50', ['Mar 13 2027 23:00', 'Mar 14 2027 00:00', false]],
  ['a day', 13, '23:20', ['Mar 13 2027 00:00', 'Mar 13 2027 23:59', false]],
])('a drag over %s to the %s at %s makes an event of %j', (_, lastDay, now, expected) => {
  // Has to come before the dates are built, since `new Date(2027, 2, 13)` means midnight in the
  // local zone.
  vi.stubEnv('TZ', 'America/New_York')
  const dragged = { start: new Date(2027, 2, 13), end: dayEnd(lastDay) }
  // The clock's date lies outside the drag: only its hours and minutes may reach the result.
  const event = getNewEvent(dragged, new Date(`2027-01-31T${now}`))
  expect([text(event.start_datetime), text(event.end_datetime), event.allDayChecked]).toEqual(expected)
  expect(event).toMatchObject({ reminders: [-1], creator_timezone: 'America/New_York' })
})
