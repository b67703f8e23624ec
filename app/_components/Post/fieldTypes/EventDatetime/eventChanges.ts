import type { EventDatetimeValue } from './EventDatetimeValue'
import { endAfterStart } from './Repeat/endAfterStart'

const HALF_A_DAY = 43_200

const atTimeOfDay = (instant: number, seconds = 0) => new Date(instant * 1000).setHours(0, 0, seconds, 0) / 1000

/** By the clock: a change to summer time between midnight and then doesn't count. */
function timeOfDay(instant: number) {
  const time = new Date(instant * 1000)
  return time.getHours() * 3600 + time.getMinutes() * 60 + time.getSeconds()
}

/** A picker of days alone may report any time of the day. */
const asPicked = ({ allDayChecked }: EventDatetimeValue, instant: number) =>
  allDayChecked ? atTimeOfDay(instant) : instant

/** The end that somebody has chosen. One like the start has come with it, and goes with it. */
export const getOwnEnd = ({ start_datetime, end_datetime }: EventDatetimeValue) =>
  end_datetime === start_datetime ? null : end_datetime

/**
 * `end` is the one from before the member turned to the start: on the way from 2 PM to 9 AM a time field reports 9 PM, which
 * must not leave its trace.
 */
export function pickStart(event: EventDatetimeValue, picked: number, end = getOwnEnd(event)): EventDatetimeValue {
  const start = asPicked(event, picked)
  const recurring = endAfterStart(event.recurring, start)
  return { ...event, start_datetime: start, end_datetime: end && end > start ? end : start, recurring }
}

/** Also an end before the start: the member may still be choosing. It can't be published. */
export const pickEnd = (event: EventDatetimeValue, picked: number): EventDatetimeValue => ({
  ...event,
  end_datetime: asPicked(event, picked),
})

export function shiftEvent(event: EventDatetimeValue, seconds: number): EventDatetimeValue {
  const { start_datetime: start, end_datetime: end, allDayChecked } = event
  // days may be an hour longer or shorter
  const shift = (instant: number) => (allDayChecked ? atTimeOfDay(instant + seconds + HALF_A_DAY) : instant + seconds)
  const recurring = endAfterStart(event.recurring, shift(start))
  return { ...event, start_datetime: shift(start), end_datetime: end && shift(end), recurring }
}

/** Seconds since midnight that start and end had before the event became one of whole days. */
export interface TimesOfDay {
  start?: number
  end?: number
}

/** The event after a press on its all-day switch, and what the next press has to know. An unset end is now a missing one. */
export function switchAllDay(event: EventDatetimeValue, before: TimesOfDay): [EventDatetimeValue, TimesOfDay] {
  const { start_datetime: start, end_datetime, allDayChecked } = event
  const end = end_datetime ?? undefined
  if (!allDayChecked) {
    const days = { start_datetime: atTimeOfDay(start), end_datetime: end && atTimeOfDay(end) }
    return [
      { ...event, ...days, allDayChecked: true },
      { start: timeOfDay(start), end: end && timeOfDay(end) },
    ]
  }
  const nextStart = atTimeOfDay(start, before.start)
  const nextEnd = end && atTimeOfDay(end, before.end)
  // a day that was picked as the end has no time of its own yet
  const isTooEarly = nextEnd && before.end === undefined && nextEnd < nextStart
  const times = { start_datetime: nextStart, end_datetime: isTooEarly ? nextStart : nextEnd }
  return [{ ...event, ...times, allDayChecked: false }, {}]
}
