import type { Attachment } from './attachments.ts'
import { conversationsOn } from './conversations.ts'
import { createRandom } from './createRandom.ts'
import { formKeyOf } from './forms.ts'
import type { Post, Readable } from './posts.ts'

export interface Comment extends Readable {
  /** The author. */
  userId: number
  /** The comment that it answers; 0 for one on the post itself. */
  parentId: number
  createdTimestamp: number
  editedTimestamp?: number
  /** Not published yet, and for its author alone. */
  draft: boolean
  deleted: boolean
  content: { id: number; body: string; attachments: Attachment[] }
}

export const createComment = (
  comment: Pick<Comment, 'id' | 'userId' | 'createdTimestamp'> & Partial<Comment>,
  body: string,
  attachments: Attachment[] = [],
): Comment => ({
  parentId: 0,
  draft: false,
  deleted: false,
  likedBy: [],
  views: [],
  ...comment,
  content: { id: comment.id, body, attachments },
})

/** So many comments of readers, with the author's answers; the last one is as old as the latest activity. */
export function writeComments(
  { id: postId, userId: author, formId, createdTimestamp, lastCommentTimestamp = createdTimestamp }: Post,
  count: number,
  members: number[],
  conversations = conversationsOn(formKeyOf(formId)!),
) {
  const readers = members.filter((id) => id !== author)
  const random = createRandom(postId)
  const first = random(conversations.length)
  const comments = [...conversations.slice(first), ...conversations.slice(0, first)].flatMap((texts) => {
    const reader = readers[random(readers.length)]!
    return texts.map((text, place) => ({ text, place, userId: place % 2 ? author : reader }))
  })
  const pause = (lastCommentTimestamp - createdTimestamp) / count
  return comments.slice(0, count).map(({ text, place, userId }, index) => {
    const id = 100 * postId + index
    const likedBy = readers.slice(0, 5).filter((reader) => reader !== userId && random(4) === 0)
    const time = Math.round(createdTimestamp + pause * (index + 1))
    return createComment({ id, userId, parentId: place && id - 1, createdTimestamp: time, likedBy }, `<p>${text}</p>`)
  })
}
