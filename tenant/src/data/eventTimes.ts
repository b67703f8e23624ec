import { now } from '../now.ts'
import type { Post } from './posts.ts'

/** When an event takes place, as its post stores it. What else clients keep there stays as it is. */
export interface EventTimes {
  /** Unix seconds. Whole days begin at midnight in `creator_timezone`. */
  start_datetime: number
  end_datetime?: number | null
  allDayChecked?: boolean
  creator_timezone?: string
  /** Nobody who attends can cancel from then on, and nobody sign up. */
  lockout?: boolean | null
  lockout_datetime?: number | string | null
  attendanceLockout?: boolean | null
  attendanceLockout_datetime?: number | string | null
}

export const timesOf = ({ content: { form } }: Post) =>
  (form.event_datetime?.value ?? undefined) as EventTimes | undefined
export const endOf = ({ start_datetime: start, end_datetime: end }: EventTimes) => end ?? start

/** Such as 2027-03-31. */
export const dayIn = (seconds: number, timeZone?: string) =>
  new Date(seconds * 1000).toLocaleDateString('sv', { timeZone })

/** One of whole days lasts until the last of them has ended where its author is. */
export function isOver(times: EventTimes) {
  const { allDayChecked, creator_timezone: zone } = times
  return allDayChecked ? dayIn(endOf(times), zone) < dayIn(now(), zone) : endOf(times) < now()
}
