import dayjs from 'dayjs'
import duration from 'dayjs/plugin/duration'
import relativeTime from 'dayjs/plugin/relativeTime'

dayjs.extend(duration)
dayjs.extend(relativeTime)

/** What is stored for a row without a choice. */
const NOT_CHOSEN = -1

/** When the attendees of an event are reminded, from minutes before its start. */
export function remindersText(reminders?: (number | string)[] | null) {
  const spans = (reminders ?? [])
    .map((minutes) => (typeof minutes === 'number' ? minutes : Number.parseInt(minutes, 10)))
    .filter((minutes) => minutes !== NOT_CHOSEN && !Number.isNaN(minutes))
    .map((minutes) => dayjs.duration(minutes, 'minutes').locale('en').humanize())
  const last = spans.pop()
  if (!last) return ''
  const list = spans.length ? `${spans.join(',')} and ${last}` : last
  return `Reminders will be sent to attendees ${list} before the event`
}
