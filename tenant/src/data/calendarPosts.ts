/*
 * Turns six planned events into posts for three months around today, 18 in all. Each is placed in
 * the room that owns its folder, and its times are reckoned in its author's time zone before they
 * become Unix seconds.
 */
import { Temporal } from 'temporal-polyfill'
import { now } from '../now.ts'
import { createRoomPost } from './createPost.ts'
import type { Post } from './posts.ts'
import type { Room } from './rooms.ts'

interface PlannedEvent {
  folderId: number
  title: string
  /** Of the month. */
  day: number
  /** Whole days without one. */
  hour?: number
  /** From the start to the end, which is the last day of those of whole days. */
  length: { days?: number; hours?: number }
  /** Where its author is. */
  timeZone: string
}
const planned: PlannedEvent[] = [
  { folderId: 15, title: 'Sauna evening', day: 5, hour: 18, length: { hours: 3 }, timeZone: 'Europe/Berlin' },
  { folderId: 15, title: 'New York visits us', day: 10, length: {}, timeZone: 'America/New_York' },
  { folderId: 15, title: 'Auckland counts the stock', day: 24, length: { days: 1 }, timeZone: 'Pacific/Auckland' },
  { folderId: 11, title: 'Evacuation drill', day: 12, hour: 9, length: { hours: 2 }, timeZone: 'Europe/Berlin' },
  { folderId: 22, title: 'MS Aurora in the dry dock', day: 15, length: { days: 4 }, timeZone: 'Europe/Berlin' },
  { folderId: 33, title: 'Night race', day: 20, hour: 21, length: { hours: 9 }, timeZone: 'Europe/Helsinki' },
]

/** What calendars show of the last month, this one and the next. */
export function createCalendarPosts(rooms: Room[]): Post[] {
  const createdTimestamp = now() - 3_000_000
  // Cuts a date such as 2031-04-09T… down to 2031-04. The current month is thus that of UTC,
  // whatever the server's time zone.
  const month = Temporal.PlainYearMonth.from(new Date().toISOString().slice(0, 7))
  const all = [-1, 0, 1].flatMap((months) => planned.map((event) => ({ ...event, month: month.add({ months }) })))
  return all.map(({ folderId, title, day, hour, length, timeZone, month }, place) => {
    // A folder id that no room has would make the next line throw.
    const room = rooms.find(({ folders }) => folders.some(({ id }) => id === folderId))!
    const folder = room.folders.find(({ id }) => id === folderId)!
    // Whole days start at midnight where the author is, so they begin at different instants in
    // Berlin and Auckland.
    const start = month.toPlainDate({ day }).toZonedDateTime({ timeZone, plainTime: { hour: hour ?? 0 } })
    // Temporal refuses to add an empty duration, hence `hours: 0` for the event with no length,
    // which ends as it starts. One day from the 24th ends at midnight on the 25th, its last day.
    const event_datetime = {
      start_datetime: start.epochMilliseconds / 1000,
      end_datetime: start.add({ hours: 0, ...length }).epochMilliseconds / 1000,
      allDayChecked: hour === undefined,
      creator_timezone: timeZone,
    }
    // Ids run from 830 to 847, so a seventh planned event would extend them to 850.
    return createRoomPost(room, folder, { id: 830 + place, createdTimestamp }, title, { event_datetime })
  })
}
