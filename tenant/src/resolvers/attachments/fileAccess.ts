import { type Attachment, filesIn } from '../../data/attachments.ts'
import type { Data } from '../../data/data.ts'
import type { Post } from '../../data/posts.ts'
import { maySee } from '../posts/postAccess.ts'
import { mayEdit } from '../posts/postRights.ts'

const filesBelow = ({ content, comments }: Post) => [
  ...filesIn(content),
  ...comments.flatMap((comment) => comment.content.attachments),
]
const withId = (wanted: number) => (file: Attachment) => file.id === wanted
export const fileIn = (post: Post, fileId: number) => filesBelow(post).find(withId(fileId))

/** The posts that hold a file, be it below a comment. */
export const postsWith = (data: Data, fileId: number) =>
  data.posts.filter((post) => !post.deleted && fileIn(post, fileId))

/** The file as the last post has it that the member may see. Before that it is for whoever has uploaded it. */
export function findFile(data: Data, fileId: number, userId: number) {
  const post = postsWith(data, fileId).findLast((each) => maySee(data, each, userId))
  if (post) return fileIn(post, fileId)
  return data.films.get(fileId)?.userId === userId ? data.attachments.find(withId(fileId)) : undefined
}

export const findFilm = (data: Data, fileId: number, userId: number) =>
  findFile(data, fileId, userId) && data.films.get(fileId)

/** The film, for whoever has uploaded it or may edit a post that holds it. */
export function findOwnFilm(data: Data, fileId: number, userId: number) {
  const film = data.films.get(fileId)
  const isOwn = film?.userId === userId || postsWith(data, fileId).some((post) => mayEdit(data, post, userId))
  return isOwn ? film : undefined
}
