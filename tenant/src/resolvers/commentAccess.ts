/*
 * Shapes a stored comment for the member who asks, with its author looked up and its likes and
 * replies counted anew, and puts comments in order.
 */
import type { Comment } from '../data/comments.ts'
import type { Data } from '../data/data.ts'
import type { Post } from '../data/posts.ts'
import { fileNow } from './fileNow.ts'

/**
 * Equal timestamps give 0, which is falsy, so the id decides between them.
 */
export const byTime = (a: Comment, b: Comment) => a.createdTimestamp - b.createdTimestamp || a.id - b.id

/** A comment as one member gets it. */
export const commentFor = (data: Data, post: Post, comment: Comment, userId: number) => ({
  ...comment,
  content: { ...comment.content, attachments: comment.content.attachments.map((file) => fileNow(data, file)) },
  appId: data.appSettings.vapp_id,
  postId: post.id,
  user: data.members.find(({ id }) => id === comment.userId),
  totalLikes: comment.likedBy.length,
  likedByMe: comment.likedBy.includes(userId),
  subCommentCount: post.comments.filter(({ draft, parentId }) => !draft && parentId === comment.id).length,
})
