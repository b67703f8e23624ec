import { now } from '../now.ts'
import { type Attachment, picture } from './attachments.ts'
import { createBoatSales } from './boatSales.ts'
import { createCalendarPosts } from './calendarPosts.ts'
import { type Comment, createComment } from './comments.ts'
import { createLessons } from './courses.ts'
import { createPolicies } from './createPolicies.ts'
import { createPost } from './createPost.ts'
import { formOf } from './forms.ts'
import { createInspectionPost } from './inspectionPost.ts'
import { createLongThread } from './longThread.ts'
import type { Room } from './rooms.ts'
import { createSailingSchool } from './sailingSchool.ts'
import { writePosts } from './writePosts.ts'

export interface Readable {
  id: number
  likedBy: number[]
  /** In the order in which they came, the latest first; times in Unix seconds. */
  views: { userId: number; timestamp: number; sinceEdit: boolean }[]
}
/** What a reader has answered to a post that asks for it. */
export interface Answer {
  response: unknown
  checkedIn: boolean
}
export interface Post extends Readable {
  /** 0 for private posts, as is the folder. */
  roomId: number
  folderId: number
  /** The author. */
  userId: number
  formId: number
  /** What lists show of a post of this type, beside its form's dates. */
  typeSpecificProps?: Record<string, unknown>
  deleted: boolean
  /** Not published yet, and for its author alone. */
  draft?: boolean
  /** Such a draft that waits for its time; it is no `draft` then. */
  scheduledDraft?: boolean
  scheduledTime?: number
  /** Whom its publication tells: "allMembers" of the room, nobody when "silent", else those who follow it. */
  notifyPolicy?: string | null
  createdTimestamp: number
  editedTimestamp?: number
  /** When something happened last; the creation without it. */
  lastCommentTimestamp?: number
  /** Of a ticket. */
  closedTimestamp?: number
  featured?: boolean
  archived?: boolean
  prohibitComments?: boolean
  /** To whom a private post is addressed. */
  recipientIds?: number[]
  recipientEmails?: string[]
  bookmarkedBy?: number[]
  subscriberIds?: number[]
  content: {
    id: number
    title: string
    form: Record<string, { name: string; value: unknown }>
    coverUrl?: string
    tags: string[]
    mentions?: unknown
    attachments: Attachment[]
  }
  comments: Comment[]
  /** The id of the event with which its series began. */
  series?: number
  /** It was changed without the others of its series. */
  isSplit?: boolean
  /** The other events of the series are being made. */
  isProcessing?: boolean
  /** By the reader's id. */
  answers?: Record<number, Answer>
}

const view = (userId: number, sinceEdit = true) => ({ userId, timestamp: 1_766_000_000 - 60 * userId, sinceEdit })

const body = `<p>The new timetable holds from Monday. #timetable</p>
<p><img class="fr-fic fr-dib" src="INLINE_IMAGE:1" alt="Nordlicht Crew" style="width: 220px;"></p>`

/**
 * The first post has an image in its text, half of its room has read it, two of them before its last edit, and it has a
 * comment that nobody has seen. The others are written by the crew.
 */
export const createPosts = (rooms: Room[], origin: string): Post[] => [
  {
    id: 1,
    roomId: rooms[0]!.id,
    folderId: 2,
    userId: 2,
    formId: formOf('post').id,
    deleted: false,
    createdTimestamp: 1_765_900_000,
    content: {
      id: 1,
      title: 'Winter timetable',
      form: { body: { name: 'body', value: body } },
      tags: ['timetable'],
      attachments: [picture(origin)],
    },
    likedBy: [2, 5],
    views: [view(1), view(2), view(3), view(4), view(5, false), view(6, false)],
    comments: [
      createComment(
        { id: 1, userId: 3, createdTimestamp: 1_765_900_000 },
        '<p>Does the 6:40 still sail on Sundays?</p>',
      ),
    ],
  },
  createInspectionPost(origin),
  createLongThread(origin),
  createPost(
    { id: 52, roomId: 13, folderId: 32, userId: 3, createdTimestamp: 1_765_910_000, views: [view(1)] },
    'How we greet passengers',
    '<p>With a smile, and by half past at the latest.</p>',
  ),
  ...createSailingSchool(rooms.find(({ id }) => id === 16)!),
  ...createCalendarPosts(rooms),
  ...writePosts(rooms, origin),
  ...createLessons(rooms),
  ...createPolicies(rooms),
  ...createBoatSales(rooms.find(({ id }) => id === 72)!),
  // The support is in no room.
  createPost(
    { id: 53, userId: 3, recipientIds: [152], createdTimestamp: now() - 7000 },
    'Two new colleagues are missing',
    '<p>The directory has them since Monday, and we can’t find them here. Can you start a run?</p>',
  ),
  createPost(
    { id: 54, userId: 3, recipientIds: [152], createdTimestamp: now() - 90_000 },
    'Greta signs in again',
    '<p>The new address of the sign-in server was all that it took. Thank you!</p>',
  ),
]
