import { getDayRelativeToYourTimezone } from './getDayRelativeToYourTimezone'

/** When an event takes place, as far as readers see it. */
export interface EventTime {
  /** Unix seconds. */
  start_datetime?: number | null
  end_datetime?: number | null
  allDayChecked?: boolean | null
  creator_timezone?: string | null
}

/** In which zone an event's dates are read: whole days are those of its author, wherever the reader is. */
export const zoneOfEvent = ({ allDayChecked, creator_timezone }: EventTime) => (allDayChecked ? creator_timezone : null)

const dayOf = (timestamp: number, event: EventTime) =>
  getDayRelativeToYourTimezone({ timestamp, timezone: zoneOfEvent(event) }).getTime()

/** An event without an end is none of one day: its end isn't known. */
export function isWithinOneDay(event: EventTime) {
  const { start_datetime: start, end_datetime: end } = event
  return !!start && !!end && dayOf(start, event) === dayOf(end, event)
}

/** Of whole days only the dates count. */
export function endsBeforeStart(event: EventTime) {
  const { start_datetime: start, end_datetime: end, allDayChecked } = event
  if (!start || !end) return false
  return allDayChecked ? dayOf(end, event) < dayOf(start, event) : end < start
}
