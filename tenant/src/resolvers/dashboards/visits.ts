import { uniq } from 'es-toolkit'
import { createRandom } from '../../data/createRandom.ts'
import type { Data } from '../../data/data.ts'
import type { Member } from '../../data/members.ts'
import type { Post } from '../../data/posts.ts'
import type { Room } from '../../data/rooms.ts'
import { now } from '../../now.ts'
import { currentPostsIn } from '../posts/postAccess.ts'
import { presentIn } from '../rooms/roomAccess.ts'

/** In seconds. */
const DAY = 24 * 3600
/** After so many days a post is forgotten. */
const MEMORY = 90

/** A member opens a post. Days are counted from 1970 on. */
export interface Visit {
  member: Member
  post: Post
  day: number
  device: Device
}
type Device = 'Desktop' | 'Mobile' | 'App'

const habits: Device[][] = [['Desktop'], ['App'], ['Desktop', 'Mobile'], ['Desktop', 'App']]

export const dayOf = (time: number) => Math.floor(time / DAY)
/** As "2025-05-03". */
export const dateOf = (day: number) => new Date(1000 * DAY * day).toISOString().slice(0, 10)
/** Of those that have come. */
export const daysFrom = (first: number, last: number) =>
  Array.from({ length: Math.max(0, Math.min(last, dayOf(now())) - first + 1) }, (_, place) => first + place)

const seedOf = (...parts: number[]) => 1 + parts.reduce((seed, part) => (seed * 31_337 + part) % 2_147_483_646, 17)

export const isOnline = ({ id, disabled }: Member, day: number) => {
  const isWeekend = new Date(1000 * DAY * day).getUTCDay() % 6 === 0
  return !disabled && createRandom(seedOf(id, day))(10) < (isWeekend ? 2 : 7)
}

/**
 * Who has opened what in a room. It is made up, as nobody counts it, but stays the same however often and for whatever
 * period it is asked for: all figures come from it, so that they agree. A quarter of the members never look.
 */
export function visitsTo(data: Data, room: Room, days: number[]): Visit[] {
  const members = presentIn(data, room)
  const posts = currentPostsIn(data, room).toSorted((a, b) => b.createdTimestamp - a.createdTimestamp)
  return days.flatMap((day) => {
    const ages = posts.map((post) => ({ post, age: day - dayOf(post.createdTimestamp) }))
    const there = ages.filter(({ age }) => age >= 0 && age < MEMORY).map(({ post }) => post)
    const written = there.filter((post) => isWrittenOn(post, day))
    return members.flatMap((member) => {
      const random = createRandom(seedOf(room.id, member.id, day))
      const own = written.filter(({ userId }) => userId === member.id)
      const looks = isOnline(member, day) && random(6) < (room.id + member.id) % 4
      // The newer one is, the more often it is opened. Where there are few, members look for nothing else.
      const others = Array.from({ length: looks ? 1 + random(4) : 0 }, () => there[random(1 + random(20))] ?? [])
      const devices = habits[member.id % habits.length]!
      return [...own, ...others.flat()].map((post) => ({ member, post, day, device: devices[random(devices.length)]! }))
    })
  })
}

export const visitorsOf = (visits: Visit[]) => uniq(visits.map(({ member }) => member))

export const isWrittenOn = ({ createdTimestamp }: Post, day: number) => dayOf(createdTimestamp) === day
