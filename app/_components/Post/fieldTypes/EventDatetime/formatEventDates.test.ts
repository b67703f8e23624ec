/*
 * Checks which dates and times readers get for events within a day, across days, without an end
 * and of whole days. Each case adds to the common start, or replaces it.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { formatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { formatEventDates } from './formatEventDates'

const at = (text: string) => dayjs(text).unix()
const start = at('2024-03-05T09:00')

test.each([
  ['within a day', { end_datetime: at('2024-03-05T10:00') }, ['Tuesday March 05, 2024', '9:00 AM - 10:00 AM Z']],
  [
    'until another day',
    { end_datetime: at('2024-03-06T10:00') },
    ['Tuesday March 05, 2024', '9:00 AM Z', 'Wednesday March 06, 2024', '10:00 AM Z'],
  ],
  ['that ends as it starts', { end_datetime: start }, ['Tuesday March 05, 2024', '9:00 AM Z']],
  ['without an end', { end_datetime: null }, ['Tuesday March 05, 2024', '9:00 AM Z']],
  [
    'of days in another zone',
    {
      start_datetime: Date.parse('2024-03-05T00:00-10:00') / 1000,
      end_datetime: Date.parse('2024-03-07T00:00-10:00') / 1000,
      allDayChecked: true,
      creator_timezone: 'Pacific/Honolulu',
    },
    ['Tuesday March 05, 2024', '', 'Thursday March 07, 2024', ''],
  ],
])('an event %s', (_, event, expected) => {
  // Date and time of each entry follow one another in one flat list, so four texts mean two
  // entries.
  const dates = formatEventDates({ start_datetime: start, ...event }).flatMap(({ date, time }) => [date, time])
  // The short name of the zone depends on where the test runs, so Z stands in for it.
  expect(dates.map((text) => text.replace(formatTimestamp(start, 'z'), 'Z'))).toEqual(expected)
})
