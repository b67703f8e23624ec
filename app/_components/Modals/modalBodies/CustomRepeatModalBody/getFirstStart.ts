import dayjs, { type Dayjs } from 'dayjs'
import { daysOfWeek } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/days'
import type { RecurrenceRule } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/RecurrenceRule'

/** From 0 for Sunday, as dates count them. */
const weekdayOf = (code: string) => (daysOfWeek.indexOf(code) + 1) % 7

/** Such as the second Tuesday of a month; -1 asks for the last. */
function getNthWeekday(month: Dayjs, code: string, nth: number) {
  const first = 1 + ((weekdayOf(code) - month.date(1).day() + 7) % 7)
  const weeks = nth > 0 ? nth - 1 : Math.floor((month.daysInMonth() - first) / 7)
  return month.date(first + 7 * weeks)
}

function getFirstDay({ repeat, weekDays, monthRepeatType, day, pos }: RecurrenceRule, start: Dayjs) {
  if (repeat === 'weekly' && weekDays) return start.day(weekdayOf(weekDays.slice(0, 2))) // in a week from Sunday on
  if (repeat !== 'monthly') return start
  if (monthRepeatType === 'dayOfMonth' && day) return start.date(Number(day)) // the 31st of April is the 1st of May
  if (monthRepeatType === 'weekOfMonthDayOfWeek' && pos && weekDays) return getNthWeekday(start, weekDays, pos)
  return start
}

/** When an event takes place for the first time under a rule: around its start, and often then. */
export function getFirstStart(rule: RecurrenceRule, start: Date) {
  const first = getFirstDay(rule, dayjs(start))
  return first.isSame(start, 'day') ? start : first.toDate()
}
