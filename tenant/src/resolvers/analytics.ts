/*
 * Answers requests for usage reports: one on a room and a month, one on the whole tenant and a
 * period, and two that go out by mail. Figures that aren't counted from stored data come from a
 * generator that is seeded with the text of the request, not with the caller. Room reports look
 * the room up for the caller, while those on the whole tenant first demand an administrator. The
 * report on the whole tenant has to be asked for repeatedly, and the count of these requests is
 * shared by all callers.
 */
import { sumBy } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../context.ts'
import { createRandom } from '../data/createRandom.ts'
import { sendMail } from '../mails.ts'
import { isAdministrator } from './accountRights.ts'
import { isCurrent } from './postAccess.ts'
import { findRoom } from './roomAccess.ts'

interface RoomWanted {
  roomId: number
  /** The month, as "2025-05". */
  date: string
}
interface Period {
  type: 'week' | 'month' | 'date'
  fromDate?: string
  toDate?: string
}
type Input<Fields> = { input: Fields }

const places = [
  [54.3, 10.1],
  [55.7, 12.6],
  [59.3, 18.1],
  [60.2, 24.9],
  [53.5, 10],
] as const

/** Who uses the tenant, and how much. What is stored is counted; views and visitors are made up. */
export const analytics = (tenant: TenantContext) => {
  const { data } = tenant
  /** How often clients have asked for a report that is being compiled. */
  const asked = new Map<string, number>()
  // The remainder keeps the sum small after each letter, and the seed between 1 and 99,991. For
  // "12" it goes 7, 31 * 7 + 49 = 266, 31 * 266 + 50 = 8296, so the seed is 8297.
  const seedOf = (text: string) => 1 + [...text].reduce((sum, letter) => (31 * sum + letter.charCodeAt(0)) % 99_991, 7)
  // Takes seconds, as posts store them, and gives the day in UTC, as "2025-05-17". That form lets
  // a month be matched by its beginning.
  const dayOf = (time: number) => new Date(1000 * time).toISOString().slice(0, 10)

  // Lists the days of a period with both ends included, counted in whole days since 1970. From
  // "2025-05-01" to "2025-05-03" is 20209 to 20211, which makes three days. If a date is missing
  // or the end lies before the beginning, the list is empty.
  function daysOf({ type, fromDate, toDate }: Period) {
    const today = Math.floor(Date.now() / 1000 / 86_400)
    // Today counts as one of the days, so a week goes back 6 days and a month 29, for 7 and 30
    // entries.
    const [first, last] =
      type === 'date'
        ? [fromDate, toDate].map((day) => Date.parse(`${day}`) / 1000 / 86_400)
        : [today - (type === 'week' ? 6 : 29), today]
    return Array.from({ length: last! - first! + 1 }, (_, place) => dayOf((first! + place) * 86_400))
  }
  // Takes the default level, so administrators of a mere team are refused, as is an id that
  // belongs to no member.
  function checkAdministrator(userId: number) {
    if (!isAdministrator(data, userId)) throw new GraphQLError('Only administrators get this report')
  }

  return {
    getAnalyticsDashboard({ input: { roomId, date } }: Input<RoomWanted>, { userId }: Caller) {
      const room = findRoom(data, roomId, userId)
      // All draws of this report share this generator, so a draw added in between may shift the
      // figures that come after it.
      const random = createRandom(seedOf(`${roomId} ${date}`))
      const posts = data.posts.filter((post) => post.roomId === roomId && isCurrent(post))
      const written = posts.filter(({ createdTimestamp }) => dayOf(createdTimestamp).startsWith(date))
      const [year, month] = date.split('-').map(Number)
      // Months count from 1 in the text but from 0 in `Date`, and day 0 is the last one of the
      // month before. "2025-02" thus asks for day 0 of March, which is 28 February, and gives "1"
      // to "28".
      const categories = Array.from({ length: new Date(year!, month!, 0).getDate() }, (_, day) => `${day + 1}`)
      const overall = categories.map(() => random(60))
      const members = data.members.filter(({ id, disabled }) => room.memberIds.includes(id) && !disabled)
      // Draws anew at each call, so a member who appears in two parts of the report has different
      // views there.
      const viewing = (list: typeof members) => list.map((member) => ({ ...member, views: 1 + random(40) }))
      // Rounded up, so that the last group takes what is left: 7 members are split into 3, 3 and
      // 1, and 4 into 2, 2 and none.
      const third = Math.ceil(members.length / 3)
      const slices = (names: string[]) => names.map((name) => ({ name, y: 5 + random(90) }))
      // The three counts are about the month asked for, but the lists of most viewed posts and
      // attachments take all current posts of the room, whenever they were written.
      return {
        postsCount: written.length,
        commentsCount: sumBy(written, ({ comments }) => comments.length),
        attachmentsCount: sumBy(written, ({ content }) => content.attachments.length),
        pageViews: {
          overall: { categories, values: overall },
          unique: { categories, values: overall.map((each) => Math.ceil(each / 3)) },
        },
        viewsByBrowser: { overall: slices(['Desktop', 'Mobile', 'App']), unique: slices(['Desktop', 'Mobile', 'App']) },
        mostViewedPosts: posts
          .map(({ id, content, views }) => ({
            id,
            name: content.title,
            views: views.length,
            href: `/rooms/${roomId}/posts/${id}`,
          }))
          .toSorted((a, b) => b.views - a.views)
          .slice(0, 7),
        mostViewedAttachments: posts.flatMap(({ id, content }) =>
          content.attachments.map((file) => ({
            id: file.id,
            name: file.label,
            views: 1 + random(30),
            href: `/rooms/${roomId}/posts/${id}`,
          })),
        ),
        mapData: places.map(([latitude, longitude]) => ({ latitude, longitude, deviations: 1 + random(9) })),
        userPageViews: {
          top: { users: viewing(members.slice(0, third)), range: '20+' },
          middle: { users: viewing(members.slice(third, 2 * third)), range: '5-19' },
          low: { users: viewing(members.slice(2 * third)), range: '1-4' },
        },
        userEngagementMethod: {
          appEmail: viewing(members.slice(0, third)),
          email: viewing(members.slice(third, 2 * third)),
          notEngaged: viewing(members.slice(2 * third)).map((member) => ({ ...member, views: 0 })),
        },
      }
    },
    getRoomAnalyticsReportEmail(
      { input }: Input<RoomWanted & { downloadEnum: string; email: string }>,
      { userId }: Caller,
    ) {
      const room = findRoom(data, input.roomId, userId)
      sendMail(tenant, { kind: 'report', to: input.email, name: `${room.name}: ${input.downloadEnum} ${input.date}` })
      return true
    },

    getAppAnalytics({ input }: Input<Period>, { userId }: Caller) {
      checkAdministrator(userId)
      const days = daysOf(input)
      // Made of the days themselves, not of the type: a week and a pair of dates that cover the
      // same days share one count and one seed. On the next day a week is a new report.
      const key = `${days[0]} ${days.at(-1)}`
      const count = (asked.get(key) ?? 0) + 1
      asked.set(key, count)
      // The first two requests for a period hear that it is running, and from the third on the
      // report is there. Clients have to keep asking; nothing sets the count back.
      if (count <= 2) return { status: 'running' }
      const random = createRandom(seedOf(key))
      const daily = (limit: number) => ({ categories: days, values: days.map(() => random(limit)) })
      const written = data.posts.filter((post) => isCurrent(post) && days.includes(dayOf(post.createdTimestamp)))
      // Other figures build on this one: adding to it keeps those logged in from being fewer than
      // those active, and the 40 leaves room for the 5 and 9 taken off below.
      const users = 40 + random(60)
      return {
        status: 'available',
        activeUsersCount: users,
        loggedInUsersCount: users + random(40),
        contentCreatorsCount: new Set(written.map((post) => post.userId)).size,
        activePosts: written
          .filter(({ roomId }) => roomId)
          .toSorted((a, b) => b.views.length - a.views.length)
          .slice(0, 5)
          .map((post) => ({
            post: { ...post, room: data.rooms.find(({ id }) => id === post.roomId) },
            views: post.views.length,
            commentCount: post.comments.length,
          })),
        activeRooms: data.rooms.slice(0, 5).map((room) => {
          // Kept in a variable because the unique views are a third of the same draw, rounded up,
          // and so can't exceed it. The rooms are the first five as stored, not the five busiest.
          const views = random(200)
          const postCount = written.filter(({ roomId }) => roomId === room.id).length
          return { room, views, uniqueViews: Math.ceil(views / 3), postCount }
        }),
        activePlugins: data.plugins.slice(0, 4).map(({ id, label }, place) => ({
          plugin: { id, value: label, iconUrl: place ? null : `${data.origin}/cdn/icon.svg` },
          views: place === 3 ? null : random(3) * 12,
        })),
        dailyActivity: { activeUsers: daily(80), loggedInUsers: daily(120), contentCreators: daily(20) },
        uniqueDesktopCounts: { users: users - 5, desktopOnly: random(20) },
        uniqueMobileCounts: { users: users - 9, mobileOnly: random(20) },
      }
    },
    getEngagementAnalyticsDashboardReport(
      { input }: Input<{ reportType: string; fromDate?: string; toDate?: string; email: string }>,
      { userId }: Caller,
    ) {
      checkAdministrator(userId)
      // The mail names both dates for a chosen period, as in "2025-05-01 to 2025-05-03", and
      // otherwise the type itself.
      const period = input.reportType === 'date' ? `${input.fromDate} to ${input.toDate}` : input.reportType
      sendMail(tenant, { kind: 'report', to: input.email, name: `Engagement: ${period}` })
      return true
    },
  }
}
