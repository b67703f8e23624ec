/*
 * Turns an event's start and end into one line of text: the zone is settled first, then both ends
 * are compared in it, and what they share picks the pattern.
 */
import { formatTimestamp } from '~/_helpers/time/useFormatTimestamp'

export interface EventTime {
  /** Unix seconds. */
  start_datetime?: number | null
  end_datetime?: number | null
  allDayChecked?: boolean | null
  creator_timezone?: string | null
}

/** When an event takes place. Whole days are those of its author, wherever the reader is. */
export function formatEventTime({
  start_datetime: start,
  end_datetime: end,
  allDayChecked,
  creator_timezone,
}: EventTime) {
  if (!start) return ''
  const zone = allDayChecked ? creator_timezone : null
  const isSame = (pattern: string) =>
    !!end && formatTimestamp(start, pattern, zone) === formatTimestamp(end, pattern, zone)
  // Without an end this is false, as isSame needs both.
  const isOneDay = isSame('YYYY-MM-DD')
  if (!allDayChecked) {
    const from = formatTimestamp(start, 'ddd MMM D, YYYY h:mm A z')
    return isOneDay ? `${from} - ${formatTimestamp(end, 'h:mm A z')}` : from
  }
  // Whole days from the 3rd to the 5th of a month read like “Mon Mar 3 - 5, 2025”.
  if (!isOneDay && isSame('YYYY-MM'))
    return `${formatTimestamp(start, 'ddd MMM D', zone)} - ${formatTimestamp(end, 'D, YYYY', zone)}`
  return formatTimestamp(start, 'ddd MMM D, YYYY', zone)
}
