import { unescape as unescapeHtml } from 'es-toolkit/string'
import type { TenantContext } from '../context.ts'
import type { Post } from '../data/posts.ts'
import { json } from '../http.ts'
import { isCurrent } from '../resolvers/postAccess.ts'
import type { Route } from './routes.ts'

interface Period {
  start_datetime: number
  end_datetime?: number | null
  allDayChecked?: boolean
  creator_timezone?: string
}

const DAY = 24 * 3600
const time = (seconds: number) => new Date(seconds * 1000).toISOString().replace(/[-:]|\.\d+/g, '')
const text = (value: string) =>
  unescapeHtml(value)
    .replace(/[\\;,]/g, '\\$&')
    .replace(/\r?\n/g, '\\n')

function eventOf({ id, createdTimestamp, content: { title, form } }: Post, host: string) {
  const { start_datetime: start, end_datetime, allDayChecked, creator_timezone } = form.event_datetime!.value as Period
  const end = end_datetime ?? start
  // A day is that of the author, and the end is the first one after the event.
  const day = (seconds: number) =>
    new Date(seconds * 1000).toLocaleDateString('sv', { timeZone: creator_timezone }).replaceAll('-', '')
  return [
    'BEGIN:VEVENT',
    `UID:${id}@${host}`,
    `DTSTAMP:${time(createdTimestamp)}`,
    allDayChecked ? `DTSTART;VALUE=DATE:${day(start)}` : `DTSTART:${time(start)}`,
    allDayChecked ? `DTEND;VALUE=DATE:${day(end + DAY)}` : `DTEND:${time(end)}`,
    `SUMMARY:${text(title)}`,
    'END:VEVENT',
  ]
}

/** A room's events for other calendars. They ask without a session, so only public rooms have one. */
export const calendars = ({ data }: TenantContext): Route[] => [
  {
    method: 'GET',
    path: /^\/loops\/\d+\/calendars\.ics$/,
    answer({ res, url }) {
      const room = data.rooms.find(({ id, isPrivate }) => !isPrivate && url.pathname === `/loops/${id}/calendars.ics`)
      if (!room) return json(res, { error: 'No such calendar' }, 404)
      const events = data.posts.filter(
        (post) => post.roomId === room.id && isCurrent(post) && post.content.form.event_datetime?.value,
      )
      const lines = [
        'BEGIN:VCALENDAR',
        'VERSION:2.0',
        `PRODID:-//${text(data.appSettings.app_name as string)}//EN`,
        ...events.flatMap((post) => eventOf(post, url.host)),
        'END:VCALENDAR',
        '',
      ]
      res.writeHead(200, { 'content-type': 'text/calendar; charset=utf-8' })
      res.end(lines.join('\r\n'))
    },
  },
]
