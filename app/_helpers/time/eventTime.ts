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

const dayOf = (timestamp: number, timezone?: string | null) =>
  getDayRelativeToYourTimezone({ timestamp, timezone }).getTime()

/** An event without an end is none of one day: its end isn't known. */
export function isWithinOneDay(event: EventTime, zone = zoneOfEvent(event)) {
  const { start_datetime: start, end_datetime: end } = event
  return !!start && !!end && dayOf(start, zone) === dayOf(end, zone)
}

/**
 * The days of a series are those of its author: the day on which it starts there, and the zone to name where the reader has
 * another day then.
 */
export function getSeriesDay({ start_datetime, allDayChecked, creator_timezone: timezone }: EventTime) {
  const timestamp = start_datetime ?? 0
  const day = getDayRelativeToYourTimezone({ timestamp, timezone })
  const isOther = !allDayChecked && day.getTime() !== dayOf(timestamp)
  return { day, otherZone: isOther ? timezone! : undefined }
}

/** Of whole days only the dates count. */
export function endsBeforeStart(event: EventTime) {
  const { start_datetime: start, end_datetime: end, allDayChecked } = event
  if (!start || !end) return false
  const zone = zoneOfEvent(event)
  return allDayChecked ? dayOf(end, zone) < dayOf(start, zone) : end < start
}
