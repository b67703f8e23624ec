/*
 * Finds the events of one month for a calendar. `periodOf` sets the bounds in seconds, then one
 * pass over the posts drops what has no times, lies outside or is closed to the caller, and shapes
 * the rest.
 */
import type { Caller, TenantContext } from '../../context.ts'
import { endOf, timesOf } from '../../data/eventTimes.ts'
import { now } from '../../now.ts'
import { isCurrent, maySee } from '../posts/postAccess.ts'

interface Search {
  input?: { monthYear?: string | null; roomId?: number | null } | null
}

const DAY = 24 * 3600

/** From the first instant that is in the month anywhere on earth to the last one; `monthYear` is such as 3-2027. */
function periodOf(monthYear?: string | null) {
  const today = new Date(now() * 1000)
  const [month, year] = monthYear?.split('-').map(Number) ?? [today.getUTCMonth() + 1, today.getUTCFullYear()]
  // `Date.UTC` counts months from 0, so for 3-2027 the two calls give the first of March and of
  // April. Month 12 rolls over into January.
  return { from: Date.UTC(year!, month! - 1) / 1000 - DAY, until: Date.UTC(year!, month!) / 1000 + DAY }
}

/** The events of calendars. */
export const events = ({ data }: TenantContext) => ({
  searchForEvents({ input }: Search, { userId }: Caller) {
    const { from, until } = periodOf(input?.monthYear)
    return data.posts.flatMap((post) => {
      const times = timesOf(post)
      // An overlap is enough: an event that began earlier stays if it ends at `from` or later.
      if (!times || times.start_datetime >= until || endOf(times) < from) return []
      if ((input?.roomId && input.roomId !== post.roomId) || !isCurrent(post) || !maySee(data, post, userId)) return []
      const { id, folderId, content } = post
      return {
        id,
        text: content.title,
        description: `${content.form.body?.value ?? ''}`.replace(/<[^>]*>/g, ''),
        allDay: times.allDayChecked ?? false,
        startTimestamp: times.start_datetime,
        endTimestamp: times.end_datetime,
        creatorTimezone: times.creator_timezone,
        folderId,
        room: data.rooms.find((room) => room.id === post.roomId),
      }
    })
  },
})
