/*
 * Makes two posts for a room whose first folder takes listings and whose second takes events; both
 * folders must exist.
 */
import { createRoomPost } from './createPost.ts'
import type { Room } from './rooms.ts'

const DAY = 86_400

/** A boat for sale, and an event about it. */
export function createBoatSales(room: Room) {
  const [listings, briefings] = room.folders
  const createdTimestamp = 1_765_800_000
  // Rounds up to midnight UTC, then adds three days and nine hours, so the viewing starts at 09:00
  // UTC and always lies ahead.
  const start = (Math.ceil(Date.now() / 1000 / DAY) + 3) * DAY + 9 * 3600
  return [
    createRoomPost(room, listings!, { id: 770, createdTimestamp }, 'Pilot boat “Möwe”, built 1998', {
      body: '<p>12 metres, one careful owner, sold with her moorings.</p>',
    }),
    createRoomPost(room, briefings!, { id: 771, createdTimestamp }, 'Viewing of the “Möwe”', {
      body: '<p>Wear shoes with white soles.</p>',
      event_datetime: { start_datetime: start, end_datetime: start + 3600, creator_timezone: 'Europe/Berlin' },
    }),
  ]
}
