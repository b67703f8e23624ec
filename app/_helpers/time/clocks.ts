import dayjs from 'dayjs'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'
import { guessTimezone } from './guessTimezone'

dayjs.extend(utc)
dayjs.extend(timezone)
dayjs.tz.guess = guessTimezone // asked for each zone's abbreviation

const CLOCK = 'YYYY-MM-DDTHH:mm:ss'

/** An instant in unix seconds as clocks show it in a time zone, or else where the device is. */
export function inZone(instant: number, timeZone?: string | null) {
  const time = dayjs.unix(instant)
  try {
    return timeZone ? time.tz(timeZone) : time
  } catch {
    return time // the device doesn't know the zone: its own shows the right moment too
  }
}

/** Such as "2027-03-09T20:00:00". */
export const readClock = (instant: number, timeZone?: string | null) => inZone(instant, timeZone).format(CLOCK)

/** When clocks there show this, in unix seconds. A time that the change to summer time skips comes an hour later. */
export function atClock(clock: string, timeZone?: string | null) {
  try {
    return (timeZone ? dayjs.tz(clock, timeZone) : dayjs(clock)).unix()
  } catch {
    return dayjs(clock).unix()
  }
}

/** The same time of day there, so many days later. */
export const addDays = (instant: number, days: number, timeZone?: string | null) =>
  atClock(dayjs.utc(readClock(instant, timeZone)).add(days, 'day').format(CLOCK), timeZone)
