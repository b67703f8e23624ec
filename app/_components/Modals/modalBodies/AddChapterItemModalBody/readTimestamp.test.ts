/*
 * Pairs texts with the seconds they stand for, or with undefined where they are refused.
 */
import { expect, test } from 'vitest'
import { readTimestamp } from './readTimestamp'

// "1::30" lacks the labelled form's three parts, so its empty middle counts as 0 minutes: 3600 + 0
// + 30.
test.each([
  ['00:01:30', 90],
  ['1:00:05', 3605],
  ['02:03', 123],
  ['90', 90],
  ['1:', 60],
  ['00::01::30', 90],
  ['1::30', 3630],
  [' 0:07 ', 7],
  ['1m30', undefined],
  ['1.5', undefined],
  ['-5', undefined],
  ['1 30', undefined],
  [' ', undefined],
  ['', undefined],
])('"%s" is %s s', (text, seconds) => {
  expect(readTimestamp(text)).toBe(seconds)
})
