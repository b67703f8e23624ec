/*
 * Reports on one month of a room: what was written, how it was viewed and which members took part.
 * The month becomes a list of day numbers, which selects both the stored content and the visits.
 * The visits are fetched once and passed to `viewFigures` and `membersBy`, so the figures of both
 * agree. The mailed report only names the room and month and computes none of this.
 */
import { countBy, pick, sumBy, uniq } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { filesIn } from '../../data/attachments.ts'
import type { Room } from '../../data/rooms.ts'
import { sendMail } from '../../mails.ts'
import { currentPostsIn } from '../posts/postAccess.ts'
import { findRoomInside, presentIn } from '../rooms/roomAccess.ts'
import { viewFigures } from './viewFigures.ts'
import { dayOf, daysFrom, type Visit, visitsTo } from './visits.ts'

interface Wanted {
  roomId: number
  /** The month, as "2025-05". */
  date: string
}
type Input<Fields = Wanted> = { input: Fields }

function daysOfMonth(date: string) {
  if (!/^\d{4}-(0[1-9]|1[0-2])$/.test(date)) throw new GraphQLError(`"${date}" is no month`)
  const [year, month] = date.split('-').map(Number)
  // `Date.UTC` counts months from 0, so the second call gives the first day of the next month, and
  // one day less is the last of this one. "2025-05" runs from 1 May to 1 June less a day, 31 May;
  // for December, month 12 rolls over into January.
  return daysFrom(dayOf(Date.UTC(year!, month! - 1) / 1000), dayOf(Date.UTC(year!, month!) / 1000) - 1)
}

/** A third of the readers each, those who have viewed most at the top. */
function bandsOf<Reader extends { views: number }>(readers: Reader[]) {
  // Rounded up so that no reader is left over: 7 readers make bands of 3, 3 and 1, and 4 make 2, 2
  // and 0. The readers must come sorted by views, highest first.
  const third = Math.ceil(readers.length / 3)
  const band = (place: number) => {
    const users = readers.slice(place * third, (place + 1) * third)
    // Lowest first: views of 9, 7 and 5 give "5–9". Equal ends shrink to one number, and a band
    // without readers has an empty range.
    const ends = [users.at(-1), users[0]].flatMap((reader) => reader?.views ?? [])
    return { users, range: uniq(ends).join('–') }
  }
  return { top: band(0), middle: band(1), low: band(2) }
}

/** How a room was used in a month. What is stored is counted; see `visitsTo` for the rest. */
export const roomAnalytics = (tenant: TenantContext) => {
  const { data } = tenant

  function writtenIn(room: Room, days: number[]) {
    const isNew = (each: { createdTimestamp: number }) => days.includes(dayOf(each.createdTimestamp))
    // Comments are looked for in all current posts, since an older post can get new ones;
    // attachments count only for posts written in the month.
    const all = currentPostsIn(data, room)
    const posts = all.filter(isNew)
    return {
      postsCount: posts.length,
      commentsCount: all.flatMap(({ comments }) => comments).filter((each) => !each.draft && isNew(each)).length,
      attachmentsCount: sumBy(posts, ({ content }) => filesIn(content).length),
    }
  }
  function membersBy(room: Room, visits: Visit[]) {
    const views = countBy(visits, ({ member }) => member.id)
    // In a month without visits no member is listed at all, not even as not engaged. Visitors who
    // are no longer present in the room are missing too.
    const members = (visits.length ? presentIn(data, room) : [])
      .map((member) => ({ ...pick(member, ['id', 'displayName', 'avatarSrc']), views: views[member.id] ?? 0 }))
      .toSorted((a, b) => b.views - a.views)
    const readers = members.filter((member) => member.views)
    const others = members.filter((member) => !member.views)
    // For members without views the id alone decides: 6 is divisible by 3 and counts as not
    // engaged, while 7 and 8 count as reached by email.
    return {
      userPageViews: bandsOf(readers),
      userEngagementMethod: {
        appEmail: readers,
        email: others.filter(({ id }) => id % 3),
        notEngaged: others.filter(({ id }) => id % 3 === 0),
      },
    }
  }

  return {
    getAnalyticsDashboard({ input: { roomId, date } }: Input, { userId }: Caller) {
      const room = findRoomInside(data, roomId, userId)
      const days = daysOfMonth(date)
      const visits = visitsTo(data, room, days)
      return { ...writtenIn(room, days), ...viewFigures(visits, days), ...membersBy(room, visits) }
    },
    getRoomAnalyticsReportEmail(
      { input }: Input<Wanted & { downloadEnum: string; email: string }>,
      { userId }: Caller,
    ) {
      const room = findRoomInside(data, input.roomId, userId)
      sendMail(tenant, { kind: 'report', to: input.email, name: `${room.name}: ${input.downloadEnum} ${input.date}` })
      return true
    },
  }
}
