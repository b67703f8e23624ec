import { type EventTime, isWithinOneDay, zoneOfEvent } from '~/_helpers/time/eventTime'
import { formatTimestamp } from '~/_helpers/time/useFormatTimestamp'

const TIME_FORMAT = 'h:mm A'
const DATE_FORMAT = 'dddd MMMM DD, YYYY'
const TIMEZONE_FORMAT = 'z'

const formatTime = (instant: number) => formatTimestamp(instant, `${TIME_FORMAT} ${TIMEZONE_FORMAT}`)

/** The dates that a reader gets, and what stands below them. There is a second one if the event ends on another day. */
export function formatEventDates(event: EventTime) {
  const { start_datetime: start, end_datetime: end, allDayChecked } = event
  if (!start) return []
  const formatDate = (instant: number) => formatTimestamp(instant, DATE_FORMAT, zoneOfEvent(event))
  const isOneDay = isWithinOneDay(event)
  const hasBoth = isOneDay && end !== start // whoever picks no end gets the start's time
  const leftTime = hasBoth ? `${formatTimestamp(start, TIME_FORMAT)} - ${formatTime(end!)}` : formatTime(start)
  const left = { date: formatDate(start), time: allDayChecked ? '' : leftTime }
  if (!end || isOneDay) return [left]
  return [left, { date: formatDate(end), time: allDayChecked ? '' : formatTime(end) }]
}
