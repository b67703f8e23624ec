import type { ServerResponse } from 'node:http'
import { unescape as unescapeHtml } from 'es-toolkit/string'
import type { TenantContext } from '../context.ts'
import { dayIn, endOf, timesOf } from '../data/eventTimes.ts'
import type { Post } from '../data/posts.ts'
import { json } from '../http.ts'
import { isCurrent, isOpenTo } from '../resolvers/posts/postAccess.ts'
import type { Route } from './routes.ts'

const DAY = 24 * 3600
const time = (seconds: number) => new Date(seconds * 1000).toISOString().replace(/[-:]|\.\d+/g, '')
const text = (value: string) =>
  unescapeHtml(value)
    .replace(/[\\;,]/g, '\\$&')
    .replace(/\r?\n/g, '\\n')

function linesOf(post: Post, host: string) {
  const times = timesOf(post)
  if (!times || !isCurrent(post)) return []
  const { start_datetime: start, allDayChecked, creator_timezone: zone } = times
  const day = (seconds: number, more = 0) => time(Date.parse(dayIn(seconds, zone)) / 1000 + more).slice(0, 8)
  return [
    'BEGIN:VEVENT',
    `UID:${post.id}@${host}`,
    `DTSTAMP:${time(post.createdTimestamp)}`,
    allDayChecked ? `DTSTART;VALUE=DATE:${day(start)}` : `DTSTART:${time(start)}`,
    // Whole days end with the first one after them.
    allDayChecked ? `DTEND;VALUE=DATE:${day(endOf(times), DAY)}` : `DTEND:${time(endOf(times))}`,
    `SUMMARY:${text(post.content.title)}`,
    'END:VEVENT',
  ]
}

/** Events for other calendars. They ask without a session, so only those of public rooms are there for all of them. */
export const calendars = ({ data }: TenantContext): Route[] => {
  function send(res: ServerResponse, { host }: URL, posts: Post[]) {
    const lines = [
      'BEGIN:VCALENDAR',
      'VERSION:2.0',
      `PRODID:-//${text(data.appSettings.app_name as string)}//EN`,
      ...posts.flatMap((post) => linesOf(post, host)),
      'END:VCALENDAR',
      '',
    ]
    res.writeHead(200, {
      'content-type': 'text/calendar; charset=utf-8',
      'content-disposition': 'attachment; filename="calendar.ics"',
    })
    res.end(lines.join('\r\n'))
  }
  return [
    {
      method: 'GET',
      path: /^\/loops\/\d+\/calendars\.ics$/,
      answer({ res, url }) {
        const room = data.rooms.find(({ id, isPrivate }) => !isPrivate && url.pathname === `/loops/${id}/calendars.ics`)
        if (!room) return json(res, { error: 'No such calendar' }, 404)
        const posts = data.posts.filter(({ roomId }) => roomId === room.id)
        send(res, url, posts)
      },
    },
    {
      // `cal` says for which calendar. All of them read such a file.
      method: 'GET',
      path: /^\/ics_for_post\/\d+\/events\.json$/,
      answer({ res, url, userId }) {
        const post = data.posts.find(({ id }) => url.pathname === `/ics_for_post/${id}/events.json`)
        if (!post || !isOpenTo(data, post, userId) || !linesOf(post, url.host).length)
          return json(res, { error: 'No such event' }, 404)
        send(res, url, [post])
      },
    },
  ]
}
