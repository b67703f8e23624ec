/*
 * Pins down where a series begins under a rule, and what a rule keeps, loses or gains when its
 * unit or monthly kind changes. The first test is a table for getFirstStart. The others chain
 * changeUnit and changeMonthRepeatType, each step starting from an earlier result, so a change to
 * one expectation can affect those after it.
 */
import { expect, test } from 'vitest'
import type { RecurrenceRule } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/RecurrenceRule'
import { changeMonthRepeatType, changeUnit, completeRule } from './customRule'
import { getFirstStart } from './getFirstStart'

const weekly = (weekDays: string): RecurrenceRule => ({ repeat: 'weekly', weekDays })
const onDay = (day: number | string): RecurrenceRule => ({ repeat: 'monthly', monthRepeatType: 'dayOfMonth', day })
const onNth = (pos: number, weekDays: string): RecurrenceRule => ({
  repeat: 'monthly',
  monthRepeatType: 'weekOfMonthDayOfWeek',
  pos,
  weekDays,
})

// Weeks run from Sunday to Saturday: for MO, Saturday the 9th goes back to the 4th, but Sunday the
// 10th goes on to the 11th. Only the first code counts, so MO,WE moves a Wednesday start to
// Monday. Monthly rules stay with the start's month even if the day has passed, except where day
// 31 runs over in April. The last two rows hold days that don't apply to their rule and leave the
// start alone.
test.each<[start: string, rule: RecurrenceRule, first: string]>([
  ['Wed Mar 06 2024', weekly('MO,FR'), 'Mon Mar 04 2024'],
  ['Wed Mar 06 2024', weekly('MO,WE'), 'Mon Mar 04 2024'],
  ['Wed Mar 06 2024', weekly('WE,FR'), 'Wed Mar 06 2024'],
  ['Sat Mar 09 2024', weekly('MO'), 'Mon Mar 04 2024'],
  ['Sun Mar 10 2024', weekly('MO'), 'Mon Mar 11 2024'],
  ['Wed Mar 06 2024', weekly('SU'), 'Sun Mar 03 2024'],
  ['Tue Mar 05 2024', onDay('5'), 'Tue Mar 05 2024'],
  ['Fri Apr 05 2024', onDay(31), 'Wed May 01 2024'],
  ['Tue Mar 12 2024', onNth(2, 'TU'), 'Tue Mar 12 2024'],
  ['Tue Mar 05 2024', onNth(2, 'TU'), 'Tue Mar 12 2024'],
  ['Tue Mar 05 2024', onNth(1, 'FR'), 'Fri Mar 01 2024'],
  ['Tue Mar 05 2024', onNth(1, 'TH'), 'Thu Mar 07 2024'],
  ['Tue Mar 05 2024', onNth(-1, 'FR'), 'Fri Mar 29 2024'],
  ['Tue Mar 05 2024', onNth(-1, 'MO'), 'Mon Mar 25 2024'],
  ['Tue Mar 05 2024', { repeat: 'monthly', day: 7 }, 'Tue Mar 05 2024'],
  ['Tue Mar 05 2024', { repeat: 'daily', weekDays: 'MO', day: 7 }, 'Tue Mar 05 2024'],
])('from %s on, %j begins on %s', (start, rule, first) => {
  // The time is part of the comparison, so a moved day has to keep 10:30. Both sides are in local
  // time, which makes the result independent of the time zone.
  expect(String(getFirstStart(rule, new Date(`${start} 10:30`)))).toContain(`${first} 10:30`)
})

test('another unit takes its own end, and the days that the rule or the start gives', () => {
  const start = new Date(2024, 2, 29, 10, 30) // a Friday
  const rule = completeRule({ repeat: 'weekly', interval: '2', weekDays: 'MO,WE', count: '40' }, start)
  // The weekdays go with the weekly unit, and the count becomes the daily default of 30 rather
  // than staying 40.
  const daily = changeUnit(rule, 'daily', start)
  expect(daily).toEqual({ repeat: 'daily', interval: '2', until: null, count: 30 })
  const yearly = changeUnit(daily, 'yearly', start)
  expect(yearly).toEqual({ repeat: 'yearly', interval: '2', day: 29, month: 'March', until: null, count: 5 })
  // An end by date is renewed as well: 12 months from the start replace the given day. The yearly
  // day and month are dropped.
  const monthly = changeUnit({ ...yearly, until: '2025-01-01', count: null }, 'monthly', start)
  expect(monthly).toEqual({ repeat: 'monthly', interval: '2', until: '2025-03-29', count: null })

  // The 29th lies in the fifth week, as 29 / 7 rounds up to 5, and that counts as the last.
  const lastFriday = changeMonthRepeatType(monthly, 'weekOfMonthDayOfWeek', start)
  expect(lastFriday).toMatchObject({ pos: -1, weekDays: 'FR' })
  // A monthly rule's weekday outlives the change to weekly, so TU stays although the start is a
  // Friday.
  expect(changeUnit({ ...lastFriday, weekDays: 'TU' }, 'weekly', start)).toMatchObject({ pos: -1, weekDays: 'TU' })
  expect(changeMonthRepeatType(lastFriday, 'dayOfMonth', start)).toEqual({
    ...monthly,
    monthRepeatType: 'dayOfMonth',
    day: 29,
  })
})

test('a weekly rule whose last day was taken out means the day of the start; what ends it stands last', () => {
  const rule = completeRule({ until: '2024-06-30', repeat: 'weekly', interval: 1, weekDays: '' }, new Date(2024, 2, 5))
  // Compared as text because toEqual ignores the order of keys, and the end has to come last. 5
  // March 2024 is a Tuesday, hence TU.
  expect(JSON.stringify(rule)).toBe(
    '{"repeat":"weekly","interval":1,"weekDays":"TU","until":"2024-06-30","count":null}',
  )
})
