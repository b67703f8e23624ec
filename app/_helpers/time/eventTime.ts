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

/** The beginning here of the day that an instant has in a time zone, both in unix seconds. */
export const startOfDay = (timestamp: number, timezone?: string | null) =>
  getDayRelativeToYourTimezone({ timestamp, timezone }).getTime() / 1000

/** An event without an end is none of one day: its end isn't known. */
export function isWithinOneDay(event: EventTime, zone = zoneOfEvent(event)) {
  const { start_datetime: start, end_datetime: end } = event
  return !!start && !!end && startOfDay(start, zone) === startOfDay(end, zone)
}

/**
 * The days of a series are those of its author: the day on which it starts there, and the zone to name where the reader has
 * another day then.
 */
export function getSeriesDay({ start_datetime, allDayChecked, creator_timezone: timezone }: EventTime) {
  const timestamp = start_datetime ?? 0
  const start = startOfDay(timestamp, timezone)
  const isOther = !allDayChecked && start !== startOfDay(timestamp)
  return { day: new Date(start * 1000), otherZone: isOther ? timezone! : undefined }
}

/** Of whole days only the dates count. */
export function endsBeforeStart(event: EventTime) {
  const { start_datetime: start, end_datetime: end, allDayChecked } = event
  if (!start || !end) return false
  const zone = zoneOfEvent(event)
  return allDayChecked ? startOfDay(end, zone) < startOfDay(start, zone) : end < start
}
