import { formOf } from './forms.ts'
import type { Post } from './posts.ts'
import type { Folder, Room } from './rooms.ts'

type Facts = Pick<Post, 'id' | 'createdTimestamp'> & Partial<Post>

/** A post that nobody has reacted to yet; `body` is HTML. */
export const createPost = (post: Facts & Pick<Post, 'userId'>, title = '', body?: string): Post => ({
  roomId: 0,
  folderId: 0,
  formId: formOf('discussion').id,
  deleted: false,
  likedBy: [],
  views: [],
  comments: [],
  content: { id: post.id, title, form: body ? { body: { name: 'body', value: body } } : {}, tags: [], attachments: [] },
  ...post,
})

/** A post in a folder of a room, by its owner without `userId`. All members have read it. */
export function createRoomPost(
  { id: roomId, ownerIds, memberIds }: Room,
  { id: folderId, formId }: Folder,
  facts: Facts,
  title: string,
  values: Record<string, unknown>,
) {
  const views = memberIds.map((userId) => ({
    userId,
    timestamp: facts.createdTimestamp + 60 * userId,
    sinceEdit: true,
  }))
  const post = createPost({ roomId, folderId, formId, userId: ownerIds[0]!, views, ...facts }, title)
  for (const [name, value] of Object.entries(values)) if (value) post.content.form[name] = { name, value }
  return post
}

/** Of those who have ticked that they agree, or are done. */
export const ticksOf = (memberIds: number[]): Post['answers'] =>
  Object.fromEntries(memberIds.map((id) => [id, { response: 1, checkedIn: false }]))
