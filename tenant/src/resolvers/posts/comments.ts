/*
 * Builds the resolvers that list, draft, publish, delete and like the comments of a post. A
 * comment starts as a draft within post.comments and is published by clearing its flag in place,
 * so its id stays the same. Creating, saving and publishing share write, which makes its checks
 * before it changes the comment. Answers go through commentFor, as the caller sees the comment.
 */
import { union } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { type Comment, createComment } from '../../data/comments.ts'
import type { Post } from '../../data/posts.ts'
import { now } from '../../now.ts'
import { cleanHtml } from '../cleanHtml.ts'
import { filesFrom, type WrittenFile } from '../postWriting/writtenValues.ts'
import { byTime, commentFor, findComment } from './commentAccess.ts'
import { audienceOf, notify } from './notify.ts'
import { findPost, maySee } from './postAccess.ts'
import { isOwnerFor, mayBeWritten } from './postRights.ts'

interface Edit {
  /** Parts that are missing stay as they are. */
  content?: { body?: string; attachments?: WrittenFile[] } | null
  parentId?: number | null
  notifyPolicy?: string | null
}
interface PageInput {
  postId: number
  pageSize?: number
  parentCommentId?: number | null
  cursor?: { lastId?: number } | null
}
type Input<Fields> = { input: Fields }
type CommentArguments = { commentId: number }

export const comments = (tenant: TenantContext) => {
  const { data, events } = tenant
  const appId = data.appSettings.vapp_id

  /** A member's draft, and above it what it answers. */
  function draftWithParents({ comments }: Post, userId: number) {
    // Starts from the member's last open draft in stored order and climbs by parentId until no
    // comment has that id. As unshift puts parents in front, draft 9 answering 4, which answers 2,
    // gives 2, 4, 9.
    const found: Comment[] = []
    let next = comments.findLast((each) => each.draft && !each.deleted && each.userId === userId)
    while (next) {
      found.unshift(next)
      const { parentId } = next
      next = comments.find(({ id }) => id === parentId)
    }
    return found
  }

  function write(post: Post, comment: Comment, { content, parentId }: Edit) {
    if (!mayBeWritten(data, post, comment)) throw new GraphQLError('This post takes no comments')
    const { body = comment.content.body, attachments } = content ?? {}
    const isPublished = ({ id, draft }: Comment) => id === parentId && !draft
    // A parentId of 0 means the top level and needs no check. Any other has to be a published
    // comment of this same post.
    if (parentId && !post.comments.some(isPublished)) throw new GraphQLError('There is no such comment to answer')
    const files = attachments && filesFrom(attachments, [...comment.content.attachments, ...data.attachments])
    comment.content = {
      id: comment.id,
      body: cleanHtml(body),
      attachments: files ?? comment.content.attachments,
    }
    // Only drafts can be moved.
    if (comment.draft) comment.parentId = parentId ?? comment.parentId
  }

  const like =
    (value: boolean) =>
    ({ commentId }: CommentArguments, { userId }: Caller) => {
      const { post, comment } = findComment(data, commentId, userId)
      const others = comment.likedBy.filter((id) => id !== userId)
      comment.likedBy = value ? [...others, userId] : others
      if (value) notify(tenant, post, userId, { like: [comment.userId] }, commentId)
      return commentFor(data, post, comment, userId)
    }

  return {
    getPostCommentsPaginated({ input }: Input<PageInput>, { userId }: Caller) {
      const { postId, pageSize = 30, parentCommentId, cursor } = input
      const post = findPost(data, postId, userId)
      const level = post.comments.filter(({ draft, parentId }) => !draft && parentId === (parentCommentId ?? 0))
      const last = post.comments.find(({ id }) => id === cursor?.lastId)
      // Pages run back from the newest comment, but each is in ascending order. With five comments
      // and a pageSize of 2, the first page holds the 4th and 5th and lastId names the 4th; the
      // next call keeps the three before it and returns the 2nd and 3rd.
      const earlier = level.filter((comment) => !last || byTime(comment, last) < 0).toSorted(byTime)
      const page = earlier.slice(-pageSize)
      // Only the first page of the top level brings the caller's draft. Its parents may be on the
      // page already, so union drops repeats, and the cursor is taken from page alone.
      const own = parentCommentId || last ? [] : draftWithParents(post, userId)
      return {
        comments: union(page, own).map((comment) => commentFor(data, post, comment, userId)),
        cursor: { lastId: page[0]?.id, hasMore: earlier.length > page.length },
      }
    },
    createPostCommentDraft({ input: { postId, ...edit } }: Input<Edit & { postId: number }>, { userId }: Caller) {
      const post = findPost(data, postId, userId)
      // Ids have to be unique across all posts, because findComment searches by the comment's id
      // alone.
      const id = Math.max(...data.posts.flatMap((each) => each.comments.map((comment) => comment.id))) + 1
      const comment = createComment({ id, userId, createdTimestamp: now(), draft: true }, '')
      // Writing before pushing means that a refused draft leaves nothing behind in the post.
      write(post, comment, edit)
      post.comments.push(comment)
      return commentFor(data, post, comment, userId)
    },
    savePostCommentDraft({ input: { commentId, ...edit } }: Input<Edit & CommentArguments>, { userId }: Caller) {
      const { post, comment } = findComment(data, commentId, userId)
      if (!comment.draft || comment.deleted) throw new GraphQLError('This comment is no draft any more')
      write(post, comment, edit)
      return commentFor(data, post, comment, userId)
    },
    publishPostComment({ input: { commentId, ...edit } }: Input<Edit & CommentArguments>, { userId }: Caller) {
      const { post, comment } = findComment(data, commentId, userId)
      const isOwner = isOwnerFor(data, post, userId)
      // findComment has turned away the drafts of others by now, so owners reach only published
      // comments and their own drafts here.
      if (comment.deleted || !(comment.userId === userId || isOwner))
        throw new GraphQLError('You may not change this comment')
      if (edit.notifyPolicy === 'allMembers' && !isOwner) throw new GraphQLError('Only owners notify all members')
      write(post, comment, edit)
      // Has to be worked out before the draft flag is cleared below. Later edits are announced
      // only under allMembers.
      const isTold = comment.draft || edit.notifyPolicy === 'allMembers'
      if (comment.draft) {
        // A comment counts as created when it is published, which sets its place in byTime and
        // moves the post up in lists ordered by activity.
        Object.assign(comment, { draft: false, createdTimestamp: now() })
        post.lastCommentTimestamp = comment.createdTimestamp
      } else comment.editedTimestamp = now()
      for (const file of comment.content.attachments) file.draft = false
      events.publish(
        'postCommentPublished',
        { appId, postId: post.id },
        (_: unknown, reader: Caller) =>
          maySee(data, post, reader.userId) ? commentFor(data, post, comment, userId) : null, // as its author has it
      )
      // With undefined instead of 'standard', audienceOf would fall back to the policy of the
      // post.
      if (isTold)
        notify(tenant, post, userId, audienceOf(data, post, edit.notifyPolicy ?? 'standard', comment), commentId)
      return commentFor(data, post, comment, userId)
    },
    /** Nobody reads its text any more. */
    deletePostComment({ commentId }: CommentArguments, { userId }: Caller) {
      const { post, comment } = findComment(data, commentId, userId)
      if (comment.userId !== userId && !isOwnerFor(data, post, userId))
        throw new GraphQLError('You may not delete this comment')
      // The emptied comment stays in post.comments, so answers to it keep their parent. Saving and
      // publishing refuse it from now on.
      comment.deleted = true
      comment.content = { id: comment.id, body: '', attachments: [] }
      return commentFor(data, post, comment, userId)
    },
    likeComment: like(true),
    unlikeComment: like(false),
  }
}
