import { mapValues, range } from 'es-toolkit'
import { Temporal } from 'temporal-polyfill'
import type { RecurrenceRule } from '../../../app/_components/Post/fieldTypes/EventDatetime/Repeat/RecurrenceRule.ts'
import type { EventTimes } from './eventTimes.ts'

const weekDays = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU']
/** A daily event may go on for a year. */
const LIMIT = 366

/** The days that a rule names in a later day, week, month or year; where it names none, those of the start. */
function daysIn(rule: RecurrenceRule, start: Temporal.PlainDate, distance: number): Temporal.PlainDate[] {
  const places = (rule.weekDays || weekDays[start.dayOfWeek - 1]!).split(',').map((code) => weekDays.indexOf(code))
  if (rule.repeat === 'daily') return [start.add({ days: distance })]
  if (rule.repeat === 'weekly') {
    const monday = start.subtract({ days: start.dayOfWeek - 1 }).add({ weeks: distance })
    return places.map((days) => monday.add({ days }))
  }
  const isMonthly = rule.repeat === 'monthly'
  const month = isMonthly || !rule.month ? start.month : new Date(`${rule.month} 1, 2000`).getMonth() + 1
  const first = start.with({ month, day: 1 }).add({ [isMonthly ? 'months' : 'years']: distance })
  // Rules keep what belongs to another kind of them.
  const isByWeek = rule.monthRepeatType ? rule.monthRepeatType === 'weekOfMonthDayOfWeek' : rule.pos
  if (isMonthly && isByWeek) {
    const days = range((places[0]! + 8 - first.dayOfWeek) % 7, first.daysInMonth, 7)
    const { pos = 1 } = rule
    return [first.add({ days: days.at(pos < 0 ? pos : pos - 1)! })]
  }
  const day = Number(rule.day) || start.day
  // Not every month has a 31st.
  return day <= first.daysInMonth ? [first.with({ day })] : []
}

/** All events of a series. They begin at the same time of day where their author is, in summer as in winter. */
export function occurrencesOf(times: EventTimes, most?: number): EventTimes[] {
  const { recurring: rule, creator_timezone: zone = 'UTC' } = times
  if (!rule || rule === 'none') return [times]
  const at = (seconds: unknown) =>
    Temporal.Instant.fromEpochMilliseconds(Number(seconds) * 1000).toZonedDateTimeISO(zone)
  const start = at(times.start_datetime).toPlainDate()
  const interval = Math.floor(Number(rule.interval)) || 1
  const { until } = rule
  const count = most ?? (until ? LIMIT : Math.max(1, Math.floor(Number(rule.count))))
  const found: Temporal.PlainDate[] = []
  for (let step = 0; step < LIMIT && found.length < count; step++)
    found.push(
      ...daysIn(rule, start, step * interval).filter(
        (day) => Temporal.PlainDate.compare(day, start) >= 0 && (!until || `${day}` <= until),
      ),
    )
  return found.slice(0, count).map((day) => {
    const { days } = start.until(day)
    // Shorter lockouts are told from the start.
    const isInstant = (value: unknown, key: string) => key.endsWith('_datetime') && `${value}`.length > 9
    const move = (value: unknown) => at(value).add({ days }).epochMilliseconds / 1000
    return mapValues(times, (value, key) => (isInstant(value, key) ? move(value) : value)) as EventTimes
  })
}
