import { formOf } from './forms.ts'
import type { Post } from './posts.ts'

type Facts = Pick<Post, 'id' | 'userId' | 'createdTimestamp'> & Partial<Post>

/** A post that nobody has reacted to yet; `body` is HTML. */
export const createPost = (post: Facts, title = '', body?: string): Post => ({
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
