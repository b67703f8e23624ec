/*
 * Makes the tickets of two help desk rooms from fixed titles. The place of a title in its list
 * decides everything else about the ticket: its age, who asks, who helps, its state and its number
 * of comments. Each ticket is first written as a room post, since writeComments then needs its id,
 * author, form and times.
 */
import { now } from '../now.ts'
import { writeComments } from './comments.ts'
import { createRoomPost } from './createPost.ts'
import { type Member, mentionOf } from './members.ts'
import type { Post } from './posts.ts'
import type { Room } from './rooms.ts'

const HOUR = 3600
const DAY = 24 * HOUR

const things = [
  'The card reader in the bistro',
  'The printer on the bridge',
  'The tablet at the gangway',
  'The screen at the bow',
  'The booking program',
  'The crew portal',
  'The chart viewer',
  'The door code of the office',
  'The mailbox of the purser',
  'The wireless network on deck 5',
]
const troubles = ['has stopped working', 'is very slow today', 'shows an error', 'asks for a password']
/**
 * Troubles are the outer loop: places 0 to 9 have all stopped working, and place 10 is the card
 * reader again, now slow.
 */
const aboutShips = troubles.flatMap((trouble) => things.map((thing) => `${thing} ${trouble}`))
const aboutKeys = [
  'The key to cabin 12 is gone',
  'My badge opens no door',
  'The new cook needs a badge',
  'Who has the key to the archive?',
]

/** The tickets of both help desks, from the last three months. The older ones are closed. */
export function createTickets(members: Member[], rooms: Room[]): Post[] {
  function write(roomName: string, firstId: number, title: string, place: number) {
    const room = rooms.find(({ name }) => name === roomName)!
    const asking = room.memberIds.filter((member) => !room.ownerIds.includes(member))
    // Owners come first, then the last two of the other members, so that place 2 exists even in a
    // room with a single owner.
    const helping = [...room.ownerIds, ...asking.slice(-2)]
    const assignees = [[], [0], [1], [0, 2]][place % 4]!.map((at) => members.find(({ id }) => id === helping[at])!)
    // Of the 40 device tickets, 24 stay open: places 0 to 30 without the seven that leave a
    // remainder of 3.
    const isClosed = place % 4 === 3 || place > 30
    // No age is close to 7 or 30 days, so that the counts stay the same while somebody looks at them.
    const createdTimestamp = Math.round(now() - (0.3 + place ** 2 / 16) * DAY)
    const comments = place % 3
    // The userId given here replaces the owner as author. Empty texts, such as a ship of '', leave
    // no field in the form, but an empty list of assignees does.
    const post = createRoomPost(
      room,
      room.folders[0]!,
      {
        id: firstId + place,
        userId: asking[place % asking.length]!,
        createdTimestamp,
        lastCommentTimestamp: createdTimestamp + (comments && comments + 1) * HOUR,
        closedTimestamp: isClosed ? createdTimestamp + (2 + (place % 5)) * HOUR : undefined,
      },
      title,
      {
        body: '<p>Can somebody have a look?</p>',
        ticket_status: isClosed ? 'Closed' : ['In progress', 'Pending approval'][place % 2],
        urgency: ['Medium', 'High', 'Low', 'Medium', 'Low'][place % 5],
        category: ['Devices', 'Programs', 'Access', ''][place % 4],
        ship: ['MS Polaris', 'MS Aurora', '', 'MS Polaris', 'MS Capella', ''][place % 6],
        assigned_to: assignees.map(mentionOf),
      },
    )
    return { ...post, comments: writeComments(post, comments, room.memberIds) }
  }
  // Ids run from 1201 to 1240 and from 1251 to 1254, so the first list can grow to 50 titles
  // before they collide.
  return [
    ...aboutShips.map((title, place) => write('Ship IT', 1201, title, place)),
    ...aboutKeys.map((title, place) => write('Keys and badges', 1251, title, place)),
  ]
}
