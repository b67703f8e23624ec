import dayjs from 'dayjs'
import { useMemo } from 'react'
import { dayCodeOf, ordinal } from './days'
import type { RecurrenceRule } from './RecurrenceRule'

/** A rule as text, without its end: by this text it is recognised as one of the usual ones. */
export const textOfRule = (rule: RecurrenceRule) => JSON.stringify({ ...rule, until: undefined, count: undefined })

/** The usual ways in which an event repeats that starts then. */
export function getRepeatOptions(start: Date) {
  const [day, month, weekday] = dayjs(start).format('D|MMMM|dddd').split('|') as [string, string, string]
  const rules: Record<string, RecurrenceRule> = {
    Daily: { repeat: 'daily', interval: 1 },
    [`Weekly on ${weekday}`]: { repeat: 'weekly', interval: 1, weekDays: dayCodeOf(start) },
    [`Monthly on ${day} day of month`]: { day, repeat: 'monthly', interval: 1 },
    [`Yearly on ${month} ${ordinal(day)}`]: { day, month, repeat: 'yearly', interval: 1 },
    'Every weekday (Monday to Friday)': { repeat: 'weekly', interval: 1, weekDays: 'MO,TU,WE,TH,FR' },
  }
  const repeatOptions = [
    { label: 'Does not repeat', value: 'none' },
    ...Object.entries(rules).map(([label, rule]) => ({ label, value: textOfRule(rule) })),
    { label: 'Custom', value: 'custom' },
  ]
  const repeatOptionsMap: Partial<Record<string, string>> = Object.fromEntries(
    repeatOptions.map(({ label, value }) => [value, label]),
  )
  return { repeatOptions, repeatOptionsMap }
}

export function useRepeatOptions({ startDatetime }: { startDatetime: Date }) {
  const time = startDatetime.getTime()
  return useMemo(() => getRepeatOptions(new Date(time)), [time])
}
