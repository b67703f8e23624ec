import type { EventDatetimeValue } from '~/_components/Post/fieldTypes/EventDatetime/EventDatetimeValue'
import { guessTimezone } from '~/_helpers/time/guessTimezone'

interface Period {
  start: Date
  /** The last instant or day that belongs to it. */
  end: Date
}

const toSeconds = (date: Date) => Math.floor(date.getTime() / 1000)
const dayOf = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate())

/** An hour on the dragged day, from the quarter hour that comes next. Late at night that would be another day. */
function getTimes({ start, end }: Period, now: Date): Period {
  if (now.getHours() === 23) return { start, end }
  const next = dayOf(start)
  next.setHours(now.getHours(), Math.ceil(now.getMinutes() / 15) * 15)
  return { start: next, end: new Date(next.getTime() + 3_600_000) }
}

/** What the calendar's owner has dragged over, as the date of a post. Several days are whole days. */
export function getNewEvent(dragged: Period, now: Date): EventDatetimeValue {
  const days = { start: dayOf(dragged.start), end: dayOf(dragged.end) }
  const allDayChecked = days.start < days.end
  const { start, end } = allDayChecked ? days : getTimes(dragged, now)
  return {
    start_datetime: toSeconds(start),
    end_datetime: toSeconds(end),
    reminders: [-1],
    allDayChecked,
    creator_timezone: guessTimezone(),
  }
}
