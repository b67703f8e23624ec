import { now } from '../now.ts'
import { createRoomPost, ticksOf } from './createPost.ts'
import type { Post } from './posts.ts'
import type { Room } from './rooms.ts'

const DAY = 24 * 3600

/** By room. Titles are stored as HTML. */
const titles = {
  'Fair conduct': ['Respect on board', 'Gifts &amp; invitations', 'Alcohol and watches', 'Speaking up'],
  'Data and devices': ['Passwords', 'Phones on the bridge', 'Photos of passengers'],
}

/** Members go from one to the next: some have accepted all, some none. The very first has been accepted by everybody. */
export const createPolicies = (rooms: Room[]): Post[] =>
  Object.entries(titles).flatMap(([roomName, policies], place) => {
    const room = rooms.find(({ name }) => name === roomName)!
    return policies.map((title, at) => {
      const id = 881 + 10 * place + at
      const accepting = room.memberIds.filter(
        (memberId) => id === 881 || (memberId + place) % (policies.length + 1) > at,
      )
      const facts = { id, createdTimestamp: now() - (60 - at) * DAY, answers: ticksOf(accepting) }
      const body = '<p>Please read this to its end, and tell us at the bottom that you agree.</p>'
      return createRoomPost(room, room.folders[0]!, facts, title, { body })
    })
  })
