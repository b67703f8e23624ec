/*
 * Checks overlaps() at the edges of an event, first with plain hours, then with whole days in
 * three time zones. Both helpers build times on one fixed date, in seconds.
 */
import { expect, test } from 'vitest'
import { overlaps } from './overlaps'

const at = (hour: number, zone = 'Z') => Date.parse(`2027-01-12T${`${hour}`.padStart(2, '0')}:00${zone}`) / 1000
const event = (from: number, to: number, zone?: string) => ({
  start_datetime: at(from, zone),
  end_datetime: at(to, zone),
})

test.each<[string, boolean, [number, number], [number, number]]>([
  ['around it', true, [8, 12], [9, 11]],
  ['within it', true, [9, 10], [8, 12]],
  ['from its end on', false, [10, 11], [9, 10]],
  ['until it begins', true, [8, 9], [9, 10]],
  ['before it', false, [7, 8], [9, 10]],
])('a new event %s: %s', (_, expected, from, times) => {
  expect(overlaps(event(...from), event(...times))).toBe(expected)
})

test.each([
  ['Pacific/Auckland', '+13:00'],
  ['Etc/UTC', 'Z'],
  ['America/Los_Angeles', '-08:00'],
])('a whole day in %s takes from 8 to 17 o’clock there, be it new or stored', (creator_timezone, zone) => {
  // Both ends are midnight, so the hours 8 and 17 can only come from `allDayChecked`. The edges
  // differ by role: as the new event the day still meets one from 17 to 18, since 17 >= 17, but as
  // the stored one it doesn't, since 17 < 17 fails.
  const day = { ...event(0, 0, zone), allDayChecked: true, creator_timezone }
  const meets = (from: number, to: number) => overlaps(day, event(from, to, zone))
  expect([meets(7, 9), meets(17, 18), meets(6, 8)]).toEqual([true, true, false])
  const isMetBy = (from: number, to: number) => overlaps(event(from, to, zone), day)
  expect([isMetBy(7, 8), isMetBy(16, 18), isMetBy(17, 18), isMetBy(6, 7)]).toEqual([true, true, false, false])
  expect(overlaps(day, day)).toBe(true)
  expect(overlaps(day, null), 'a post without times').toBe(false)
})
