import { now } from '../now.ts'
import { writeComments } from './comments.ts'
import { createPost } from './createPost.ts'
import type { Member } from './members.ts'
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
    const { id: roomId, folders, ownerIds, memberIds } = rooms.find(({ name }) => name === roomName)!
    const { id: folderId, formId } = folders[0]!
    const asking = memberIds.filter((member) => !ownerIds.includes(member))
    const id = firstId + place
    // No age is close to 7 or 30 days, so that the counts stay the same while somebody looks at them.
    const createdTimestamp = Math.round(now() - (0.3 + place ** 2 / 16) * DAY)
    const status = place % 4 === 3 || place > 30 ? 'Closed' : ['In progress', 'Pending approval'][place % 2]
    const views = memberIds.map((userId) => ({ userId, timestamp: createdTimestamp + 60 * userId, sinceEdit: true }))
    const userId = asking[place % asking.length]!
    const post = createPost(
      { id, roomId, folderId, formId, userId, createdTimestamp, views },
      title,
      '<p>Can somebody have a look?</p>',
    )
    const assignees = [[], [0], [1], [0, 2]][place % 4]!.map((at) => [...ownerIds, ...asking.slice(-2)][at])
    const values = {
      ticket_status: status,
      urgency: ['Medium', 'High', 'Low', 'Medium', 'Low'][place % 5],
      category: ['Devices', 'Programs', 'Access', ''][place % 4],
      ship: ['MS Polaris', 'MS Aurora', '', 'MS Polaris', 'MS Capella', ''][place % 6],
      assigned_to: members
        .filter((member) => assignees.includes(member.id))
        .map((member) => ({ user_id: member.id, alias: member.alias })),
    }
    for (const [name, value] of Object.entries(values)) post.content.form[name] = { name, value }
    if (status === 'Closed') post.closedTimestamp = createdTimestamp + (2 + (place % 5)) * HOUR
    if (place % 3) post.lastCommentTimestamp = createdTimestamp + (1 + (place % 3)) * HOUR
    return { ...post, comments: writeComments(post, place % 3, memberIds) }
  }
  return [
    ...aboutShips.map((title, place) => write('Ship IT', 1201, title, place)),
    ...aboutKeys.map((title, place) => write('Keys and badges', 1251, title, place)),
  ]
}
