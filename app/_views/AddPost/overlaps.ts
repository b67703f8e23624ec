import { atClock, readClock } from '~/_helpers/time/clocks'
import { type EventTime, zoneOfEvent } from '~/_helpers/time/eventTime'

/** Whole days take from 8 to 17 o'clock where their author is. */
function getHours(event: EventTime) {
  const { start_datetime: start, end_datetime: end, allDayChecked } = event
  if (!start || !end) return null
  if (!allDayChecked) return { start, end }
  const zone = zoneOfEvent(event)
  const at = (instant: number, hour: string) => atClock(`${readClock(instant, zone).slice(0, 10)}T${hour}:00:00`, zone)
  return { start: at(start, '08'), end: at(end, '17') }
}

/** Whether a new event meets one that exists. The moment at which that one begins belongs to it, that of its end doesn't. */
export function overlaps(event: EventTime, other?: EventTime | null) {
  const [wanted, held] = [getHours(event), other && getHours(other)]
  if (!wanted || !held) return false
  return wanted.start < Math.max(held.start, held.end) && wanted.end >= Math.min(held.start, held.end)
}
