/*
 * Checks the offered times around the edges of a week, a year and a clock change.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { getSchedulePresets } from './schedulePresets'

test.each([
  ['Wednesday', '2026-12-23 15:40', ['2026-12-24 08:00', '2026-12-24 13:00', '2026-12-28 08:00']],
  ['Sunday', '2026-12-27 23:59', ['2026-12-28 08:00', '2026-12-28 13:00', '2026-12-28 08:00']],
  ['Monday', '2026-12-28 00:00', ['2026-12-29 08:00', '2026-12-29 13:00', '2027-01-04 08:00']],
  ['the day before summer time', '2026-03-28 12:00', ['2026-03-29 08:00', '2026-03-29 13:00', '2026-03-30 08:00']],
])('on %s the next morning, the next afternoon and the next Monday are offered', (_, now, offered) => {
  // Input and output are both in the device's time zone, so the rows don't depend on which one
  // that is.
  const times = getSchedulePresets(new Date(now)).map(({ time }) => dayjs(time).format('YYYY-MM-DD HH:mm'))
  expect(times).toEqual(offered)
})
