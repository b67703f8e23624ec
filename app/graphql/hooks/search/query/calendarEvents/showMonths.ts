import { sortBy } from 'es-toolkit'
import type { Theme } from 'kits/settings-theme/themeIndex'
import type { HeldMonths } from './months'
import { type CalendarEvent, endOfDay, toCalendarEvent } from './toCalendarEvent'

export interface EventRoom {
  id: number
  name: string
  color: string
}

const folderPalette = ['#a61d8d', '#ff5b69', '#f2bc68', '#5ad29a', '#5583f7']
/** As good as random, and the same whenever the folder is met. */
const scatter = (id: number) => `#${(Math.imul(id, 0x9e3779b1) >>> 8).toString(16).padStart(6, '0')}`

interface Present {
  color: Theme['color']
  /** Posts that this client knows to be gone, whatever the server's search still finds. */
  deleted: readonly number[]
  /** In ms. */
  now: number
}

/** What a calendar draws, from the earliest event on. That of all rooms tells them apart by colour, that of one room its folders. */
export function showMonths(held: HeldMonths, { color, deleted, now }: Present) {
  const eventRooms = held.rooms.map(
    ({ id, name }, place): EventRoom => ({
      id,
      name: name ?? '',
      color: color.indexedBackgrounds[place % color.indexedBackgrounds.length]!,
    }),
  )
  const roomColors = new Map(eventRooms.map(({ id, color }) => [id, color]))

  const getColor = ({ allDay, start, end, room, folderId }: CalendarEvent) => {
    if (!held.roomId) return roomColors.get(room.id)!
    const lastMoment = end ?? (allDay ? endOfDay(start) : start)
    if (lastMoment.getTime() < now) return color.neutral[300]
    if (folderId !== null && held.folderIds.length > 1)
      return folderPalette[held.folderIds.indexOf(folderId)] ?? scatter(folderId)
    return start.getTime() <= now ? color.secondary || color.neutral[400] : color.primary
  }
  const events = [...held.copies.values()]
    .filter(({ event }) => !deleted.includes(event.id))
    .map(({ event }) => toCalendarEvent(event, getColor))
  return { allEvents: sortBy(events, [({ start }) => start.getTime()]), eventRooms }
}
