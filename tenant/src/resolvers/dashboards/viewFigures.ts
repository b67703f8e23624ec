/*
 * Condenses one list of visits by day, device, post and place, counting afresh for each chart.
 * `days` gives only the axis of the daily counts, so the visits have to be from those days: others
 * would be missing there but still count in the rest.
 */
import { countBy, groupBy, uniqBy } from 'es-toolkit'
import { filesIn } from '../../data/attachments.ts'
import { dateOf, type Visit, visitorsOf } from './visits.ts'

/**
 * A member's place is the id modulo the length: 12 % 5 is 2, the third pair. Adding a place moves
 * many members elsewhere.
 */
const places = [
  [54.3, 10.1],
  [55.7, 12.6],
  [59.3, 18.1],
  [60.2, 24.9],
  [53.5, 10],
] as const

function viewsByDay(visits: Visit[], days: number[]) {
  const byDay = groupBy(visits, ({ day }) => day)
  // `Number` drops the leading zero, so "2025-05-03" becomes "3".
  const categories = days.map((day) => `${Number(dateOf(day).slice(-2))}`)
  // A day without visits has no group; the empty list gives it a 0 and keeps values and categories
  // aligned.
  const valuesOf = (count: (ofDay: Visit[]) => number) => days.map((day) => count(byDay[day] ?? []))
  return {
    overall: { categories, values: valuesOf(({ length }) => length) },
    unique: { categories, values: valuesOf((ofDay) => visitorsOf(ofDay).length) },
  }
}

const slicesOf = (visits: Visit[]) =>
  Object.entries(countBy(visits, ({ device }) => device)).map(([name, y]) => ({ name, y }))

/** What was viewed in a room, when, where and by which means, on the days of a month. */
export function viewFigures(visits: Visit[], days: number[]) {
  const opened = Object.values(groupBy(visits, ({ post }) => post.id))
    .toSorted((a, b) => b.length - a.length)
    .map(({ 0: first, length }) => {
      const { id, roomId, content } = first!.post
      return { content, views: length, href: `/rooms/${roomId}/posts/${id}` }
    })
  return {
    pageViews: viewsByDay(visits, visits.length ? days : []),
    viewsByBrowser: {
      overall: slicesOf(visits),
      unique: slicesOf(uniqBy(visits, ({ member, device }) => `${member.id} ${device}`)),
    },
    mostViewedPosts: opened.slice(0, 7).map(({ content: { id, title }, ...row }) => ({ id, name: title, ...row })),
    // Every second reader has a look at the files, too.
    mostViewedAttachments: opened.flatMap(({ content, views, href }) =>
      filesIn(content).map(({ id, name }) => ({ id, name, views: Math.ceil(views / 2), href })),
    ),
    mapData: Object.entries(countBy(visits, ({ member }) => member.id % places.length)).map(([place, deviations]) => {
      const [latitude, longitude] = places[Number(place)]!
      return { latitude, longitude, deviations }
    }),
  }
}
