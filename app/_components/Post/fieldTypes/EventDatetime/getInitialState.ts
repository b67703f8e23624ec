import { startOfDay } from '~/_helpers/time/eventTime'
import { guessTimezone } from '~/_helpers/time/guessTimezone'
import { getLockoutDatetime } from '~/_helpers/time/useGetCorrectLockoutDatetime'
import type { EventDatetimeValue } from './EventDatetimeValue'

/** A day before the start. */
export const DEFAULT_LOCKOUT = 86_400

/** What is proposed for a new event: it starts with the next quarter hour. */
export function createEvent(now = new Date()): EventDatetimeValue {
  const start = new Date(now)
  start.setMinutes(Math.ceil(start.getMinutes() / 15) * 15, 0, 0)
  return {
    start_datetime: start.getTime() / 1000,
    end_datetime: null,
    allDayChecked: false,
    creator_timezone: guessTimezone(),
    reminders: [-1],
    recurring: 'none',
    lockout: false,
    lockout_datetime: DEFAULT_LOCKOUT,
    attendanceLockout: false,
    attendanceLockout_datetime: DEFAULT_LOCKOUT,
  }
}

/** The rule of a series names days as they are where it was made; there it also keeps its time through summer and winter. */
const hasOwnZone = ({ recurring = 'none', allDayChecked, creator_timezone }: EventDatetimeValue) =>
  !!creator_timezone && !allDayChecked && recurring !== 'none'

/** After a change: all but such series belong to the zone of who has changed them last. */
export const settleZone = (event: EventDatetimeValue): EventDatetimeValue =>
  hasOwnZone(event) ? event : { ...event, creator_timezone: guessTimezone() }

/**
 * A stored event as it is edited here: complete, and in the zone that it will have. An event of whole days begins at another
 * midnight then, on the same day.
 */
export function getInitialState(stored: EventDatetimeValue): EventDatetimeValue {
  const { start_datetime: start, allDayChecked, creator_timezone: timezone, reminders = [-1] } = stored
  const move = <Instant extends number | null | undefined>(instant: Instant) =>
    instant && allDayChecked ? startOfDay(instant, timezone) : instant
  const repair = (lockout: number | null = null) => {
    const isWrong =
      lockout !== null && getLockoutDatetime({ startUnixTimestamp: start, unixDiffOrTimestamp: lockout }) <= 0
    return isWrong ? DEFAULT_LOCKOUT : lockout
  }
  return settleZone({
    ...stored,
    start_datetime: move(start),
    end_datetime: 'end_datetime' in stored ? move(stored.end_datetime) : null,
    reminders: reminders
      .map((minutes) => Number.parseInt(`${minutes}`, 10))
      .filter((minutes) => !Number.isNaN(minutes)),
    recurring: stored.recurring ?? 'none',
    lockout: stored.lockout ?? null,
    lockout_datetime: repair(stored.lockout_datetime),
    attendanceLockout: stored.attendanceLockout ?? null,
    attendanceLockout_datetime: repair(stored.attendanceLockout_datetime),
  })
}
