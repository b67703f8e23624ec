import dayjs from 'dayjs'
import { dayCodeOf } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/days'
import type { RecurrenceRule } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/RecurrenceRule'
import { getDefaultEnds, type RepeatUnit, withEnds } from './RepeatEnds/endsOfRule'

/** The rule with what it lacks: an end, and the days on which the event takes place. The start gives them. */
export function completeRule(rule: RecurrenceRule, start: Date): RecurrenceRule {
  const days = {
    daily: {},
    weekly: { weekDays: rule.weekDays || dayCodeOf(start) },
    monthly: rule.day === '' ? { day: start.getDate() } : {},
    yearly: { day: start.getDate(), month: dayjs(start).format('MMMM') },
  }
  return withEnds({ ...rule, ...days[rule.repeat ?? 'weekly'] }, start)
}

/** What a monthly rule says stays in it: its weekday is the first choice for a weekly one. */
export function changeUnit({ count, until: _, ...rule }: RecurrenceRule, repeat: RepeatUnit, start: Date) {
  if (rule.repeat === 'weekly') delete rule.weekDays
  if (rule.repeat === 'yearly') {
    delete rule.day
    delete rule.month
  }
  return completeRule({ ...rule, repeat, count: count && getDefaultEnds(repeat, start).count }, start)
}

/** The week of its month that a day lies in; -1 is the last. */
export function weekOfMonth(day: Date) {
  const week = Math.ceil(day.getDate() / 7)
  return week === 5 ? -1 : week
}

/** A kind of day that is new to the rule begins with the start's. */
export function changeMonthRepeatType(
  rule: RecurrenceRule,
  monthRepeatType: RecurrenceRule['monthRepeatType'],
  start: Date,
): RecurrenceRule {
  if (rule.monthRepeatType === monthRepeatType) return rule
  const { day: _, pos: __, weekDays: ___, ...rest } = rule
  if (monthRepeatType === 'dayOfMonth') return { ...rest, monthRepeatType, day: start.getDate() }
  return { ...rest, monthRepeatType, pos: weekOfMonth(start), weekDays: dayCodeOf(start) }
}
