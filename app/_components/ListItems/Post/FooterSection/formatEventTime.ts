/*
 * Turns the start and end of an event into one line, by one rule for timed events and another for
 * whole days.
 */
import { type EventTime, startOfDay, zoneOfEvent } from '~/_helpers/time/eventTime'
import { formatTimestamp } from '~/_helpers/time/useFormatTimestamp'

/** When an event takes place, in one line. */
export function formatEventTime(event: EventTime) {
  const { start_datetime: start, end_datetime: end, allDayChecked } = event
  if (!start) return ''
  const zone = zoneOfEvent(event)
  // An event without an end counts as ending on its first day.
  const [firstDay, lastDay] = [startOfDay(start, zone), startOfDay(end || start, zone)]
  if (!allDayChecked) {
    const from = formatTimestamp(start, 'ddd MMM D, YYYY h:mm A z')
    // The end is added just for a later time on the same day: 9:00 to 10:00 shows both, while an
    // event over two days shows its start.
    return firstDay === lastDay && end && end !== start ? `${from} - ${formatTimestamp(end, 'h:mm A z')}` : from
  }
  const monthOf = (day: number) => formatTimestamp(day, 'YYYY-MM')
  // Days of one month share it, as in "Mon Jan 5 - 7, 2026"; a range into another month shows its
  // first day.
  if (firstDay !== lastDay && monthOf(firstDay) === monthOf(lastDay))
    return `${formatTimestamp(firstDay, 'ddd MMM D')} - ${formatTimestamp(lastDay, 'D, YYYY')}`
  return formatTimestamp(firstDay, 'ddd MMM D, YYYY')
}
