import dayjs from 'dayjs'
import type { RecurrenceRule } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/RecurrenceRule'

/** How long a series goes on unless its member says otherwise, and how long it may. */
export const repeatCountMap = {
  daily: { defaultCount: 30, maxCount: 365, unit: 'day' },
  weekly: { defaultCount: 13, maxCount: 52, unit: 'week' },
  monthly: { defaultCount: 12, maxCount: 36, unit: 'month' },
  yearly: { defaultCount: 5, maxCount: 10, unit: 'year' },
} as const

export type RepeatUnit = keyof typeof repeatCountMap

export const DAY_FORMAT = 'YYYY-MM-DD'

/** What a series that starts then ends with at first, by date or by number. */
export function getDefaultEnds(repeat: RepeatUnit, start: Date) {
  const { defaultCount, unit } = repeatCountMap[repeat]
  return { count: defaultCount, until: dayjs(start).add(defaultCount, unit).format(DAY_FORMAT) }
}

/** The rule with an end: its own, else the usual date. */
export function withEnds({ until, count, ...rule }: RecurrenceRule, start: Date): RecurrenceRule {
  if (count) return { ...rule, until: null, count }
  return { ...rule, until: until || getDefaultEnds(rule.repeat ?? 'weekly', start).until, count: null }
}
