/*
 * Pins down the texts for event times, prices and rooms, in a way that holds in whatever zone the
 * tests run.
 */
import { expect, test } from 'vitest'
import { formatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { formatEventTime } from './formatEventTime'
import { formatPrices, formatRooms } from './formatListing'

/** In the reader's zone. */
const at = (day: number, hour: number) => new Date(2026, 0, day, hour).getTime() / 1000

// A start of 0 counts as none and gives an empty text, even with an end.
test.each([
  ['within a day', at(5, 9), at(5, 10), 'Mon Jan 5, 2026 9:00 AM Z - 10:00 AM Z'],
  ['over two days', at(5, 9), at(6, 10), 'Mon Jan 5, 2026 9:00 AM Z'],
  ['that ends as it starts', at(5, 9), at(5, 9), 'Mon Jan 5, 2026 9:00 AM Z'],
  ['without an end', at(5, 9), null, 'Mon Jan 5, 2026 9:00 AM Z'],
  ['without a start', 0, at(5, 9), ''],
])('an event %s', (_, start_datetime, end_datetime, text) => {
  // The zone's abbreviation depends on the machine, so it is looked up for the same day and
  // replaced by "Z" before comparing.
  const zone = formatTimestamp(at(5, 9), 'z')
  expect(formatEventTime({ start_datetime, end_datetime }).replaceAll(zone, 'Z')).toBe(text)
})

// Midnight there is another day in most other zones, and in one of these two wherever the test runs.
test.each([
  ['America/Los_Angeles', '-08:00'],
  ['Pacific/Auckland', '+13:00'],
])('whole days are those of the author in %s', (creator_timezone, offset) => {
  // The offsets are those of January, when Auckland has summer time, and fit the dates below
  // alone.
  const midnight = (date: string) => Date.parse(`${date}T00:00:00${offset}`) / 1000
  const shown = (from: string, to?: string) =>
    formatEventTime({
      start_datetime: midnight(from),
      end_datetime: to ? midnight(to) : undefined,
      allDayChecked: true,
      creator_timezone,
    })
  // The last range crosses into February and shows its first day.
  expect([
    shown('2026-01-05'),
    shown('2026-01-05', '2026-01-05'),
    shown('2026-01-05', '2026-01-07'),
    shown('2026-01-31', '2026-02-01'),
  ]).toEqual(['Mon Jan 5, 2026', 'Mon Jan 5, 2026', 'Mon Jan 5 - 7, 2026', 'Sat Jan 31, 2026'])
})

test.each([
  [1_234_567, '$1.23M'],
  [1_000_000, '$1M'],
  ['999999', '$999.99K'],
  [1500, '$1.5K'],
  [999, '$999'],
  ['1200 a month', '$1,200 a month'],
  [[{ value: '500000' }, { value: 750_000 }], '$500K,$750K'],
  [0, ''],
  ['N/A', ''],
  [[], ''],
  [undefined, ''],
])('the price %j is shown as "%s"', (price, text) => {
  expect(formatPrices(price)).toBe(text)
})

test('rooms of a listing', () => {
  // An entry without a value leaves a gap between the commas, and 0 baths stay "0", because the
  // number is made a string before the check for emptiness.
  expect(formatRooms([{ value: 2 }, {}, { value: '3' }], 0)).toBe('2,,3 / 0')
  expect(formatRooms(undefined, null)).toBe('N/A / N/A')
})
