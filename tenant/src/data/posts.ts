import type { Room } from './rooms.ts'

export interface Readable {
  id: number
  likedBy: number[]
  /** In the order in which they came, the latest first; times in Unix seconds. */
  views: { userId: number; timestamp: number; sinceEdit: boolean }[]
}
export interface Post extends Readable {
  roomId: number
  folderId: number
  /** The author. */
  userId: number
  formType: string
  deleted: boolean
  createdTimestamp: number
  content: {
    id: number
    title: string
    form: Record<string, { name: string; value: unknown }>
    tags: string[]
    attachments: Attachment[]
  }
  comments: Readable[]
}
interface Attachment {
  id: number
  url: string
  inline: boolean
  [field: string]: unknown
}

const view = (userId: number, sinceEdit = true) => ({ userId, timestamp: 1_766_000_000 - 60 * userId, sinceEdit })

const picture = (origin: string): Attachment => ({
  id: 1,
  name: 'logo.svg',
  url: `${origin}/cdn/logo.svg`,
  extension: 'svg',
  type: 'image',
  typeSpecificProps: { width: 440, height: 120 },
  visible: true,
  inline: true,
})
const body = `<p>The new timetable holds from Monday. #timetable</p>
<p><img class="fr-fic fr-dib" src="INLINE_IMAGE:1" style="width: 220px;"></p>`

/**
 * One post with an image in its text that half of its room has read, two of them before its last edit, and a comment
 * that nobody has seen.
 */
export const createPosts = ([room]: Room[], origin: string): Post[] => [
  {
    id: 1,
    roomId: room!.id,
    folderId: 2,
    userId: 2,
    formType: 'post',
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
    comments: [{ id: 1, likedBy: [], views: [] }],
  },
]
