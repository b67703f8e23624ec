/*
 * Puts a rule into one English line. If its text is among the usual rules for the start, the label
 * of that option is used; otherwise the line is built from the unit, the interval and the days.
 * Both ways add the end of the series last.
 */
import { daysOfWeekOptionsMap } from '~/types/globalOptions'
import { ordinal } from './days'
import type { RecurrenceRule, Recurring } from './RecurrenceRule'
import { getRepeatOptions, textOfRule } from './useRepeatOptions'

const recurringToRepeatMap = { daily: 'day', weekly: 'week', monthly: 'month', yearly: 'year' }
const numberToStringMap: Partial<Record<number, string>> = {
  1: 'first',
  2: 'second',
  3: 'third',
  4: 'fourth',
  [-1]: 'last',
}

/**
 * A typed "1" is a text, hence the conversion: it gives "1 occurrence", and "2" gives "2 weeks".
 */
const withUnit = (number: number | string, unit: string) => `${number} ${unit}${Number(number) === 1 ? '' : 's'}`
/**
 * Replaces the first letter only, so "Weekly on Tuesday" keeps its capital T.
 */
const startWith = (letter: string, text: string) => letter + text.slice(1)

function describeDays({ repeat, weekDays, monthRepeatType, pos, day, month }: RecurrenceRule) {
  if (repeat === 'weekly' && weekDays) return ` on ${weekDays};`
  if (repeat === 'yearly' && month && day) return ` on ${month} ${ordinal(day)};`
  if (repeat !== 'monthly') return ';'
  // The last week, -1, counts as set here; only 0 or a missing `pos` falls through to the day.
  if (monthRepeatType === 'weekOfMonthDayOfWeek' && pos && weekDays)
    return ` on ${daysOfWeekOptionsMap[weekDays]} of the ${numberToStringMap[pos]} week of the month;`
  return day ? ` on ${ordinal(day)} day of the month;` : ''
}

function appendRunUntilText(text: string, { count, until }: RecurrenceRule) {
  if (count) return `${text} Run until it reaches ${withUnit(count, 'occurrence')};`
  return until ? `${text} Run until: ${until};` : text
}

/** How an event repeats that starts then, in a line; empty when it doesn't. */
export function describeRecurrence(rule: Recurring | undefined, start: Date) {
  if (!rule || rule === 'none') return ''
  const usual = getRepeatOptions(start).repeatOptionsMap[textOfRule(rule)]
  if (usual) return appendRunUntilText(`Repeats ${startWith(usual[0]!.toLowerCase(), usual)};`, rule)
  const { repeat, interval } = rule
  // A rule without unit or interval gives the empty text, for which `CustomRepeat` draws nothing.
  if (!repeat || !interval) return ''
  const rhythm = `Recurring ${startWith(repeat[0]!.toUpperCase(), repeat)}; Repeat every ${withUnit(interval, recurringToRepeatMap[repeat])}`
  return appendRunUntilText(rhythm + describeDays(rule), rule)
}
