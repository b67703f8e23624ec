import { expect, test } from 'vitest'
import { overlaps } from './overlaps'

const at = (hour: number) => Date.UTC(2027, 0, 12, hour) / 1000
const event = (from: number, to: number) => ({ start_datetime: at(from), end_datetime: at(to) })

test.each<[string, boolean, [number, number], [number, number]]>([
  ['around it', true, [8, 12], [9, 11]],
  ['within it', true, [9, 10], [8, 12]],
  ['from its end on', false, [10, 11], [9, 10]],
  ['until it begins', true, [8, 9], [9, 10]],
  ['before it', false, [7, 8], [9, 10]],
])('a new event %s: %s', (_, expected, [from, to], times) => {
  expect(overlaps({ newStartDate: at(from), newEndDate: at(to) }, event(...times))).toBe(expected)
})

test('one that lasts all day takes from 8 to 17 o’clock UTC', () => {
  const meets = (from: number, to: number) =>
    overlaps({ newStartDate: at(0), newEndDate: at(0), allDayChecked: true }, event(from, to))
  expect([meets(7, 9), meets(17, 18), meets(6, 8)]).toEqual([true, true, false])
  expect(overlaps({ newStartDate: at(0), newEndDate: at(1) }, null), 'a post without times').toBe(false)
})
