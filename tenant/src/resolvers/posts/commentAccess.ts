/*
 * Finds single comments for a reader and shapes them for output. findComment goes from a comment's
 * id to the post that holds it and leaves access to findPost, so a comment is no easier to reach
 * than its post. commentFor then adds what depends on the asking member, and byTime gives lists a
 * fixed order, with the id deciding between equal times.
 */
import { GraphQLError } from 'graphql'
import type { Comment } from '../../data/comments.ts'
import type { Data } from '../../data/data.ts'
import type { Post } from '../../data/posts.ts'
import { fileNow } from '../fileNow.ts'
import { findPost } from './postAccess.ts'

export const byTime = (a: Comment, b: Comment) => a.createdTimestamp - b.createdTimestamp || a.id - b.id

/** A comment with its post, for those who may read both. Nobody finds the drafts of others. */
export function findComment(data: Data, commentId: number, userId: number) {
  const isMeant = ({ id }: Comment) => id === commentId
  // When no post holds the comment, id 0 is looked up instead, and findPost throws if it finds
  // nothing.
  const post = findPost(data, data.posts.find(({ comments }) => comments.some(isMeant))?.id ?? 0, userId)
  const comment = post.comments.find(isMeant)!
  if (comment.draft && comment.userId !== userId) throw new GraphQLError('No such comment')
  return { post, comment }
}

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
