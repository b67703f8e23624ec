import { memoize } from 'es-toolkit'
import { Temporal } from 'temporal-polyfill'
import type { EventDatetimeValue } from '../../../app/_components/Post/fieldTypes/EventDatetime/EventDatetimeValue.ts'
import { now } from '../now.ts'
import type { Post } from './posts.ts'

/** When an event takes place, as its post stores it. What else clients keep there stays as it is. */
export type EventTimes = EventDatetimeValue

export const timesOf = ({ content: { form } }: Pick<Post, 'content'>) =>
  (form.event_datetime?.value ?? undefined) as EventTimes | undefined
export const endOf = ({ start_datetime: start, end_datetime: end }: EventTimes) => end ?? start

const formatIn = memoize((timeZone?: string) => new Intl.DateTimeFormat('sv', { timeZone }))
/** Such as 2027-03-31. */
export const dayIn = (seconds: number, timeZone?: string) => formatIn(timeZone).format(seconds * 1000)

/** One of whole days lasts until the last of them has ended where its author is. */
export function isOver(times: EventTimes) {
  const { allDayChecked, creator_timezone: zone } = times
  return allDayChecked ? dayIn(endOf(times), zone) < dayIn(now(), zone) : endOf(times) < now()
}

/** The time that an event takes. Whole days take from 8 to 17 o'clock where their author is. */
export function hoursOf(times: EventTimes) {
  const { start_datetime: start, allDayChecked, creator_timezone: zone = 'UTC' } = times
  if (!allDayChecked) return { start, end: endOf(times) }
  const at = (seconds: number, hour: string) =>
    Temporal.ZonedDateTime.from(`${dayIn(seconds, zone)}T${hour}[${zone}]`).epochMilliseconds / 1000
  return { start: at(start, '08'), end: at(endOf(times), '17') }
}
