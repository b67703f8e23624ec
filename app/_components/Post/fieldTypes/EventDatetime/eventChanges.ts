import { addDays, atClock, readClock } from '~/_helpers/time/clocks'
import { getSeriesDay, startOfDay } from '~/_helpers/time/eventTime'
import type { EventDatetimeValue } from './EventDatetimeValue'
import { endAfterStart } from './Repeat/endAfterStart'

/** A series that would be over before its new start gets another end. */
const withStart = (event: EventDatetimeValue): EventDatetimeValue => ({
  ...event,
  recurring: endAfterStart(event.recurring, getSeriesDay(event).day),
})

/** A picker of days alone may report any time of the day. */
const asPicked = ({ allDayChecked }: EventDatetimeValue, instant: number) =>
  allDayChecked ? startOfDay(instant) : instant

/** The end that somebody has chosen. One like the start has come with it, and goes with it. */
export const getOwnEnd = ({ start_datetime, end_datetime }: EventDatetimeValue) =>
  end_datetime === start_datetime ? null : end_datetime

/**
 * `end` is the one from before the member turned to the start: on the way from 2 PM to 9 AM a time field reports 9 PM, which
 * must not leave its trace.
 */
export function pickStart(event: EventDatetimeValue, picked: number, end = getOwnEnd(event)): EventDatetimeValue {
  const start = asPicked(event, picked)
  return withStart({ ...event, start_datetime: start, end_datetime: end && end > start ? end : start })
}

/** Also an end before the start: the member may still be choosing. It can't be published. */
export const pickEnd = (event: EventDatetimeValue, picked: number): EventDatetimeValue => ({
  ...event,
  end_datetime: asPicked(event, picked),
})

/** By whole days, some of which may be an hour longer or shorter. */
export function shiftEvent(event: EventDatetimeValue, seconds: number): EventDatetimeValue {
  const { start_datetime: start, end_datetime: end, creator_timezone: timezone } = event
  const shift = (instant: number) => addDays(instant, Math.round(seconds / 86_400), timezone)
  return withStart({ ...event, start_datetime: shift(start), end_datetime: end && shift(end) })
}

/** What clocks showed at start and end before the event became one of whole days, and where. */
export interface TimesOfDay {
  start?: string
  end?: string
  timezone?: string
}

/** The event after a press on its all-day switch, and what the next press has to know. An unset end is now a missing one. */
export function switchAllDay(event: EventDatetimeValue, before: TimesOfDay): [EventDatetimeValue, TimesOfDay] {
  const { start_datetime: start, end_datetime, allDayChecked, creator_timezone } = event
  const end = end_datetime ?? undefined
  if (!allDayChecked) {
    const timeOfDay = (instant: number) => readClock(instant, creator_timezone).slice(11)
    const dayOf = (instant: number) => startOfDay(instant, creator_timezone)
    return [
      { ...event, start_datetime: dayOf(start), end_datetime: end && dayOf(end), allDayChecked: true },
      { start: timeOfDay(start), end: end ? timeOfDay(end) : undefined, timezone: creator_timezone },
    ]
  }
  const { timezone = creator_timezone } = before
  const at = (day: number, time = '00:00:00') => atClock(`${readClock(day).slice(0, 10)}T${time}`, timezone)
  const nextStart = at(start, before.start)
  const nextEnd = end && at(end, before.end)
  // a day that was picked as the end has no time of its own yet
  const isTooEarly = nextEnd && before.end === undefined && nextEnd < nextStart
  const times = { start_datetime: nextStart, end_datetime: isTooEarly ? nextStart : nextEnd }
  return [{ ...event, ...times, allDayChecked: false, creator_timezone: timezone }, {}]
}
