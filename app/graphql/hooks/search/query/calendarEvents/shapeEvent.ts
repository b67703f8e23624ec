/*
 * Turns a found event into the record that a calendar draws, in a colour that the caller gives.
 * Missing texts become empty strings, and a missing room gets the id 0.
 */
import { getDayRelativeToYourTimezone } from '~/_helpers/time/getDayRelativeToYourTimezone'
import type { FoundEvent } from './months'

export interface CalendarEvent {
  /** That of the post. */
  id: number
  text: string
  description: string
  allDay: boolean
  start: Date
  end: Date | null
  color: string
  room: { id: number; name: string }
  folderId: number | null
}

function getTimes({ allDay, startTimestamp, endTimestamp, creatorTimezone: timezone }: FoundEvent) {
  const toDate = (timestamp: number) =>
    allDay ? getDayRelativeToYourTimezone({ timestamp, timezone }) : new Date(timestamp * 1000)
  const end = endTimestamp ? toDate(endTimestamp) : null
  // Stretches the end to the last moment of its local day, so an event ending on 15 March still
  // covers that evening.
  if (allDay) end?.setHours(23, 59, 59, 999)
  return { start: toDate(startTimestamp ?? 0), end }
}

export const shapeEvent = (event: FoundEvent, color: string): CalendarEvent => ({
  id: event.id,
  text: event.text ?? '',
  description: event.description ?? '',
  allDay: !!event.allDay,
  ...getTimes(event),
  color,
  room: { id: event.room?.id ?? 0, name: event.room?.name ?? '' },
  folderId: event.folderId,
})
