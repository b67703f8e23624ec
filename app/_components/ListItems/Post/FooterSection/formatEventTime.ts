import { type EventTime, isWithinOneDay, zoneOfEvent } from '~/_helpers/time/eventTime'
import { formatTimestamp } from '~/_helpers/time/useFormatTimestamp'

/** When an event takes place, in one line. */
export function formatEventTime(event: EventTime) {
  const { start_datetime: start, end_datetime: end, allDayChecked } = event
  if (!start) return ''
  const zone = zoneOfEvent(event)
  const isOneDay = isWithinOneDay(event)
  if (!allDayChecked) {
    const from = formatTimestamp(start, 'ddd MMM D, YYYY h:mm A z')
    return isOneDay && end !== start ? `${from} - ${formatTimestamp(end, 'h:mm A z')}` : from
  }
  const monthOf = (instant: number) => formatTimestamp(instant, 'YYYY-MM', zone)
  if (end && !isOneDay && monthOf(start) === monthOf(end))
    return `${formatTimestamp(start, 'ddd MMM D', zone)} - ${formatTimestamp(end, 'D, YYYY', zone)}`
  return formatTimestamp(start, 'ddd MMM D, YYYY', zone)
}
