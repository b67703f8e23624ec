/*
 * Checks the line that describes a rule, and the usual rules it is compared with. The first test
 * fixes the option texts for one start; the table then runs rules through `describeRecurrence`,
 * usual ones first and then those that have to be spelled out.
 */
import { expect, test } from 'vitest'
import { describeRecurrence } from './describeRecurrence'
import type { RecurrenceRule, Recurring } from './RecurrenceRule'
import { getRepeatOptions } from './useRepeatOptions'

/**
 * Both dates lie close to midnight, so reading them in UTC instead of local time would give the
 * wrong day in many zones.
 */
const tuesday = new Date(2024, 2, 5, 23, 30)
const wednesday = new Date(2024, 2, 6)

test('the usual rules follow the start, field by field in the order in which they are stored', () => {
  // The order of the options isn't compared here, but that of the fields within each key is, as a
  // key is one text.
  expect(getRepeatOptions(tuesday).repeatOptionsMap).toEqual({
    none: 'Does not repeat',
    '{"repeat":"daily","interval":1}': 'Daily',
    '{"repeat":"weekly","interval":1,"weekDays":"TU"}': 'Weekly on Tuesday',
    '{"day":"5","repeat":"monthly","interval":1}': 'Monthly on 5 day of month',
    '{"day":"5","month":"March","repeat":"yearly","interval":1}': 'Yearly on March 5th',
    '{"repeat":"weekly","interval":1,"weekDays":"MO,TU,WE,TH,FR"}': 'Every weekday (Monday to Friday)',
    custom: 'Custom',
  })
})

const everyTuesday: RecurrenceRule = { repeat: 'weekly', interval: 1, weekDays: 'TU', until: '2024-06-04', count: null }
/**
 * Spread first in the cases below, which puts `day` behind `interval`. The usual monthly rule has
 * it in front, so these are spelled out in the long form.
 */
const monthly: RecurrenceRule = { repeat: 'monthly', interval: 1 }

// A case without a start falls back to the Tuesday. The same rule for every Tuesday reads
// differently from a Wednesday, where it is no usual one.
test.each<[Recurring | undefined, string, start?: Date]>([
  [undefined, ''],
  ['none', ''],
  [{ repeat: 'daily', interval: 1, until: null, count: 30 }, 'Repeats daily; Run until it reaches 30 occurrences;'],
  [everyTuesday, 'Repeats weekly on Tuesday; Run until: 2024-06-04;'],
  [everyTuesday, 'Recurring Weekly; Repeat every 1 week on TU; Run until: 2024-06-04;', wednesday],
  // in another order it is no usual one
  [{ weekDays: 'TU', repeat: 'weekly', interval: 1 }, 'Recurring Weekly; Repeat every 1 week on TU;'],
  [
    { ...everyTuesday, interval: '2', weekDays: 'MO,WE' },
    'Recurring Weekly; Repeat every 2 weeks on MO,WE; Run until: 2024-06-04;',
  ],
  [
    { repeat: 'daily', interval: '3', count: '1' },
    'Recurring Daily; Repeat every 3 days; Run until it reaches 1 occurrence;',
  ],
  [
    { ...monthly, monthRepeatType: 'weekOfMonthDayOfWeek', pos: 2, weekDays: 'TU', until: null, count: 12 },
    'Recurring Monthly; Repeat every 1 month on Tuesday of the second week of the month; Run until it reaches 12 occurrences;',
  ],
  [
    { ...monthly, monthRepeatType: 'weekOfMonthDayOfWeek', pos: -1, weekDays: 'FR' },
    'Recurring Monthly; Repeat every 1 month on Friday of the last week of the month;',
  ],
  [
    { ...monthly, day: '31' },
    'Recurring Monthly; Repeat every 1 month on 31st day of the month;',
    new Date(2024, 3, 9),
  ],
  [{ ...monthly, count: 12 }, 'Recurring Monthly; Repeat every 1 month Run until it reaches 12 occurrences;'],
  [{ repeat: 'yearly', interval: 1, day: 31, month: 'March' }, 'Recurring Yearly; Repeat every 1 year on March 31st;'],
])('%j reads "%s"', (rule, text, start = tuesday) => {
  expect(describeRecurrence(rule, start)).toBe(text)
})
