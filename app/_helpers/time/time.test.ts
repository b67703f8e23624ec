import { renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { getDayRelativeToYourTimezone } from './getDayRelativeToYourTimezone'
import { useFormatRelativeTime } from './useFormatRelativeTime'
import { useFormatSecondsToString } from './useFormatSecondsToString'
import { formatTimestamp, useFormatTimestamp } from './useFormatTimestamp'
import { useGetCorrectLockoutDatetime } from './useGetCorrectLockoutDatetime'
import { useSecondsToTime } from './useSecondsToTime'

test('a relative time turns into a date after 30 days, with its year after 365', () => {
  const now = new Date(2026, 5, 30, 12).getTime() / 1000
  vi.useFakeTimers({ now: now * 1000 })
  const shown = (days: number) => renderHook(() => useFormatRelativeTime(now - days * 86_400)).result.current
  expect([-2, 0, 29, 30, 364, 365].map(shown)).toEqual([
    'in 2 days',
    'a few seconds ago',
    'a month ago',
    'May 31',
    'July 1',
    'June 30, 2025',
  ])
  document.documentElement.lang = 'de-DE'
  expect([-2, 0, 1 / 24, 1.75, 29, 30, 365].map(shown)).toEqual([
    'in 2 Tagen',
    'jetzt',
    'vor 1 Stunde',
    'vor 2 Tagen',
    'vor 29 Tagen',
    '31. Mai',
    '30. Juni 2025',
  ])
  document.documentElement.lang = ''
})

test.each([
  [undefined, 'America/New_York', ''],
  [null, null, ''],
  [0, null, ''],
  [0, 'Etc/UTC', 'Thu Jan 1, 1970 12:00 AM UTC'],
  [1_751_400_000, 'America/New_York', 'Tue Jul 1, 2025 4:00 PM EDT'],
  [1_735_689_600, 'America/New_York', 'Tue Dec 31, 2024 7:00 PM EST'],
])('the instant %s in %s reads "%s"', (instant, timeZone, text) => {
  const { result } = renderHook(() => useFormatTimestamp(instant, 'ddd MMM D, YYYY h:mm A z', timeZone))
  expect(result.current).toBe(text)
})

test('a pattern keeps its order in every language', () => {
  const read = (pattern: string) => formatTimestamp(1_798_558_200, pattern, 'Europe/Berlin')
  const patterns = ['dddd MMMM DD, YYYY, h:mm A', 'ddd MMM D, YYYY']
  expect(patterns.map(read)).toEqual(['Tuesday December 29, 2026, 4:30 PM', 'Tue Dec 29, 2026'])
  document.documentElement.lang = 'de-DE'
  expect(patterns.map(read)).toEqual(['Dienstag Dezember 29, 2026, 16:30', 'Di Dez 29, 2026'])
  expect(read('lll')).toBe('29. Dez. 2026, 16:30') // but for those that are the language's own
  document.documentElement.lang = ''
})

test('a time zone unknown to the device leaves the date readable', () => {
  const { result } = renderHook(() => useFormatTimestamp(1_751_400_000, 'YYYY', 'Mars/Olympus'))
  expect(result.current).toBe('2025')
  const day = getDayRelativeToYourTimezone({ timestamp: 1_751_400_000, timezone: 'Mars/Olympus' })
  expect(day).toEqual(new Date(new Date(1_751_400_000_000).setHours(0, 0, 0, 0)))
})

test.each([
  [5, '0h, 0m', '00:00:05'],
  ['3725', '1h, 2m', '01:02:05'],
  [90_061, '1d, 1h, 1m', '01:01:01'],
  ['90000', '1d, 1h, 0m', '01:00:00'],
  [59.9, '0h, 0m', '00:00:59'],
  [Number.NaN, '0h, 0m', '00:00:00'],
])('%s seconds', (seconds, duration, clock) => {
  expect(renderHook(() => useFormatSecondsToString()).result.current.format(seconds)).toBe(duration)
  expect(renderHook(() => useSecondsToTime({ seconds })).result.current.time).toBe(clock)
})

test('a lockout is an instant or a time before the start', () => {
  const start = 1_751_400_000
  const { getLockoutDatetime } = renderHook(() => useGetCorrectLockoutDatetime({ startUnixTimestamp: start })).result
    .current
  expect(getLockoutDatetime({ unixDiffOrTimestamp: 0 })).toBe(start * 1000)
  expect(getLockoutDatetime({ unixDiffOrTimestamp: 86_400 })).toBe((start - 86_400) * 1000)
  expect(getLockoutDatetime({ unixDiffOrTimestamp: 1_751_300_000 })).toBe(1_751_300_000_000)
})
