/*
 * Condenses visits to the posts of all rooms into the engagement figures for a list of days.
 * `engagementOn` gathers the visits once, groups them by day for totals and curves, and reuses the
 * same list for devices, posts and rooms. The daily logins, added up, in turn determine the
 * figures of the menu links. Of the counts, the list of posts alone is narrowed to what the reader
 * may see.
 */
import { difference, groupBy, mapValues, pick, sortBy, sumBy, union, uniq } from 'es-toolkit'
import type { Data } from '../../data/data.ts'
import { currentPostsIn, maySee } from '../posts/postAccess.ts'
import { dateOf, dayOf, isOnline, isWrittenOn, type Visit, visitorsOf, visitsTo } from './visits.ts'

const MOST_ACTIVE = 5

/** Sorted by how much there is of each, as far as lists show it. */
const mostActive = (visits: Visit[], keyOf: (visit: Visit) => number) =>
  Object.values(groupBy(visits, keyOf))
    .toSorted((a, b) => b.length - a.length)
    .slice(0, MOST_ACTIVE)

/** Whoever writes also reads, and whoever reads is online. */
function activityOn(data: Data, day: number, visits: Visit[]) {
  const activeUsers = visitorsOf(visits)
  // A day without visits has nobody online, so all three lists stay empty together.
  const online = visits.length ? data.members.filter((member) => isOnline(member, day)) : []
  // Authors count through a visit to their own post on the day it was written; a post that its
  // author didn't visit that day adds nobody.
  const writing = visits.filter(({ member, post }) => post.userId === member.id && isWrittenOn(post, day))
  return { activeUsers, loggedInUsers: union(activeUsers, online), contentCreators: visitorsOf(writing) }
}

/** Each link of the menu is used less than the one before. What opens elsewhere isn't counted, and comes last. */
function activePlugins({ plugins }: Data, logins: number) {
  const links = plugins.filter(({ type, active, deleted }) => type === 'MenuLink' && active && !deleted)
  // Without logins the slice ends at 0 and no link is listed. With 20 logins the first three
  // places get 10, 4 and 2 views. A link that opens elsewhere still takes up its place, so the one
  // after it gets no more for that.
  const rows = links.slice(0, logins && MOST_ACTIVE).map(({ id, label, typeSpecificProps }, place) => ({
    plugin: { id, value: label, ...pick(typeSpecificProps, ['iconUrl', 'iconName']) },
    views: typeSpecificProps.screenType === 'external' ? null : Math.floor(logins / (2 + 3 * place)),
  }))
  // The sort is ascending, so views are negated to put the highest first; null becomes 1, which
  // comes after even a link with 0 views.
  return sortBy(rows, [({ views }) => -(views ?? -1)])
}

/** How the organisation takes part on these days. The titles are those of posts that the reader may open. */
export function engagementOn(data: Data, days: number[], userId: number) {
  const visits = data.rooms.flatMap((room) => visitsTo(data, room, days))
  // Days without visits have no key here, which is why the lookup below falls back on an empty
  // list.
  const byDay = groupBy(visits, ({ day }) => day)
  const { languageCode } = data.members.find(({ id }) => id === userId)!
  const dayName = new Intl.DateTimeFormat(languageCode ?? 'en-US', { day: 'numeric', month: 'short', timeZone: 'UTC' })
  const activity = days.map((day) => activityOn(data, day, byDay[day] ?? []))
  const ofKind = (kind: keyof ReturnType<typeof activityOn>) => activity.map((ofDay) => ofDay[kind])
  // Someone active on three days counts once here, but once per day in `dailyActivity`.
  const countOf = (kind: Parameters<typeof ofKind>[0]) => uniq(ofKind(kind).flat()).length

  // Whatever isn't `Desktop` counts as mobile. Someone who uses both is in both lists: with A and
  // B on desktop and B and C on mobile, each has 2 users, of whom 1 uses nothing else.
  const [desktop, mobile] = [true, false].map((isDesktop) =>
    visitorsOf(visits.filter(({ device }) => (device === 'Desktop') === isDesktop)),
  )
  // Adds up days, so a member online on three days makes three logins, unlike in
  // `loggedInUsersCount`.
  const logins = sumBy(ofKind('loggedInUsers'), ({ length }) => length)
  // Filtered before the ranking, so that posts the reader can't open take no places in it.
  const readable = visits.filter(({ post }) => maySee(data, post, userId))
  return {
    activeUsersCount: countOf('activeUsers'),
    loggedInUsersCount: countOf('loggedInUsers'),
    contentCreatorsCount: countOf('contentCreators'),
    dailyActivity: mapValues({ activeUsers: 0, loggedInUsers: 0, contentCreators: 0 }, (_, kind) => ({
      categories: days.map((day) => dayName.format(new Date(dateOf(day)))),
      values: ofKind(kind).map(({ length }) => length),
    })),
    uniqueDesktopCounts: { users: desktop!.length, desktopOnly: difference(desktop!, mobile!).length },
    uniqueMobileCounts: { users: mobile!.length, mobileOnly: difference(mobile!, desktop!).length },
    activePosts: mostActive(readable, ({ post }) => post.id).map((opened) => {
      const { post } = opened[0]!
      const room = data.rooms.find(({ id }) => id === post.roomId)
      const commentCount = post.comments.filter(({ draft }) => !draft).length
      return { post: { ...post, room }, views: opened.length, commentCount }
    }),
    activeRooms: mostActive(visits, ({ post }) => post.roomId).map((opened) => {
      const room = data.rooms.find(({ id }) => id === opened[0]!.post.roomId)!
      return {
        room,
        views: opened.length,
        uniqueViews: visitorsOf(opened).length,
        postCount: currentPostsIn(data, room).filter((post) => days.includes(dayOf(post.createdTimestamp))).length,
      }
    }),
    activePlugins: activePlugins(data, logins),
  }
}
