/*
 * Pins the wording of the sentence about reminders, and which stored values are left out.
 */
import { expect, test } from 'vitest'
import { remindersText } from './remindersText'

// Numbers and strings may be mixed. The last row keeps only 1440, and the third fixes the comma
// without a space.
test.each([
  [[15], '15 minutes'],
  [[2880, 60], '2 days and an hour'],
  [[1440, 60, 15], 'a day,an hour and 15 minutes'],
  [['5', '120'], '5 minutes and 2 hours'],
  [[-1, 1440, '-1', ''], 'a day'],
])('reminders of %j minutes are put into words', (reminders, words) => {
  expect(remindersText(reminders)).toBe(`Reminders will be sent to attendees ${words} before the event`)
})

test.each([[undefined], [[]], [[-1]]])('%j is no reminder', (reminders) => {
  expect(remindersText(reminders)).toBe('')
})
