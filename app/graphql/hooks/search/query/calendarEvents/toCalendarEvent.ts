/*
 * Turns found events into the records that a calendar draws, and remembers the latest record of
 * each found event. A record starts with an empty colour, so that `getColor` can judge by its
 * finished times, room and folder. A copy is made only when the colour differs, which leaves an
 * unchanged event with its identity.
 */
import { decodeReferences } from 'kits/content/decodeReferences'
import { getDayRelativeToYourTimezone } from '~/_helpers/time/getDayRelativeToYourTimezone'
import type { FoundEvent } from './months'

export interface CalendarEvent {
  /** That of the post. */
  id: number
  text: string
  description: string
  allDay: boolean
  start: Date
  /** The last moment that belongs to it. */
  end: Date | null
  color: string
  room: { id: number; name: string }
  folderId: number | null
}

/**
 * Built from the local date instead of adding 24 hours, since a day on which the clocks change has
 * 23 or 25.
 */
export const endOfDay = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 23, 59, 59, 999)

function getTimes({ allDay, startTimestamp, endTimestamp, creatorTimezone: timezone }: FoundEvent) {
  if (!allDay)
    return { start: new Date(startTimestamp * 1000), end: endTimestamp ? new Date(endTimestamp * 1000) : null }
  const dayOf = (timestamp: number) => getDayRelativeToYourTimezone({ timestamp, timezone })
  return { start: dayOf(startTimestamp), end: endTimestamp ? endOfDay(dayOf(endTimestamp)) : null }
}

const toEvent = (found: FoundEvent): CalendarEvent => ({
  id: found.id,
  text: decodeReferences(found.text ?? ''),
  description: decodeReferences(found.description ?? ''),
  allDay: !!found.allDay,
  ...getTimes(found),
  color: '',
  room: { id: found.room.id, name: found.room.name ?? '' },
  folderId: found.folderId,
})

/**
 * Held weakly, so a record can go once nothing else holds its found event.
 */
const made = new WeakMap<FoundEvent, CalendarEvent>()

/** Gives the same record as before while the event and its colour are the same. */
export function toCalendarEvent(found: FoundEvent, getColor: (event: CalendarEvent) => string) {
  const before = made.get(found) ?? toEvent(found)
  const color = getColor(before)
  const event = color === before.color ? before : { ...before, color }
  made.set(found, event)
  return event
}
