/*
 * Each pair is checked in both directions at once, with midnight and noon, where twelve-hour
 * clocks turn over, among them.
 */
import { expect, test } from 'vitest'
import { readTime, writeTime } from './clockTime'

test.each([
  ['12:30 AM', '00:30'],
  ['09:05 AM', '09:05'],
  ['12:30 PM', '12:30'],
  ['09:15 PM', '21:15'],
])('%s is %s', (stored, time) => {
  expect([readTime(stored), writeTime(time)]).toEqual([time, stored])
})
