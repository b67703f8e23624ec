import { uniq } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Comment } from '../../data/comments.ts'
import type { Notification } from '../../data/notifications.ts'
import type { Post, Readable } from '../../data/posts.ts'
import { now } from '../../now.ts'
import { findComment } from './commentAccess.ts'
import { notify } from './notify.ts'
import { findPost, hasRead, isCurrent, postFor, tellCount } from './postAccess.ts'
import { isOwnerFor } from './postRights.ts'

export const posts = (tenant: TenantContext) => {
  const { data, events } = tenant
  const membersOf = (ids: number[]) => ids.map((userId) => data.members.find(({ id }) => id === userId))

  const likesOf = ({ likedBy }: Readable) => membersOf(likedBy)
  const viewsOf = ({ views }: Readable) => ({
    total: views.length,
    views: views.map((view) => ({ ...view, user: membersOf([view.userId])[0] })),
  })
  const unreadsOf = ({ userId: author, views }: Post | Comment, { roomId }: Post) => {
    const readers = [author, ...views.map(({ userId }) => userId)]
    const room = data.rooms.find(({ id }) => id === roomId)
    const unreads = membersOf(room?.memberIds.filter((id) => !readers.includes(id)) ?? [])
    return { total: unreads.length, unreads }
  }
  /** What readers of a post or a comment may know of it. */
  const ofPost =
    <Result>(answer: (item: Post | Comment, post: Post) => Result) =>
    ({ postId }: { postId: number }, { userId }: Caller) => {
      const post = findPost(data, postId, userId)
      return answer(post, post)
    }
  const ofComment =
    <Result>(answer: (item: Post | Comment, post: Post) => Result) =>
    ({ commentId }: { commentId: number }, { userId }: Caller) => {
      const { post, comment } = findComment(data, commentId, userId)
      return answer(comment, post)
    }

  const addView = ({ userId: author, views }: Post, userId: number) => {
    if (author === userId || views.some((view) => view.userId === userId)) return
    views.unshift({ userId, timestamp: now(), sinceEdit: true })
  }
  /** Marks a member's notices as read, and tells whether there were any unread ones. */
  function markNotices(userId: number, isMeant: (notice: Notification) => boolean) {
    const unread = data.notifications.filter((notice) => notice.memberId === userId && !notice.read && isMeant(notice))
    for (const notice of unread) notice.read = true
    const action = 'read_inbox_notification'
    if (unread.length)
      events.publish('notificationListHasBeenRead', { appId: data.appSettings.vapp_id, userId, action })
    return unread.length > 0
  }

  return {
    /** Whoever opens a post has read it, and what they were told of it. */
    getPost({ postId }: { postId: number }, { userId }: Caller) {
      const post = findPost(data, postId, userId)
      const wasRead = hasRead(data, post, userId)
      addView(post, userId)
      const hadNotice = markNotices(userId, ({ id }) => id === postId)
      if (hadNotice || !wasRead) tellCount(tenant, userId, post.roomId, 'read')
      return postFor(data, post, userId)
    },
    markAllRead({ input: { type, roomId } }: { input: { type: string; roomId?: number | null } }, { userId }: Caller) {
      if (type === 'notifications') {
        markNotices(userId, () => true)
        tellCount(tenant, userId, 0, 'read')
        return true
      }
      const { homefeedRoomIds } = data.members.find(({ id }) => id === userId)!
      const rooms = type === 'room' ? [roomId] : homefeedRoomIds
      const unread = data.posts.filter(
        (post) => rooms.includes(post.roomId) && isCurrent(post) && !hasRead(data, post, userId),
      )
      for (const post of unread) addView(post, userId)
      const appId = data.appSettings.vapp_id
      if (type === 'room') events.publish('allPostsReadRoom', { appId, userId, roomId, action: 'read_all_loop_posts' })
      else events.publish('allPostsReadHomefeed', { appId, userId, action: 'read_all_posts' })
      for (const id of uniq(unread.map((post) => post.roomId))) tellCount(tenant, userId, id, 'read')
      return true
    },
    getPostLikes: ofPost(likesOf),
    getCommentLikes: ofComment(likesOf),
    getPostViews: ofPost(viewsOf),
    getCommentViews: ofComment(viewsOf),
    getPostUnreads: ofPost(unreadsOf),
    getCommentUnreads: ofComment(unreadsOf),
    renotifyPostUsers({ postId, commentId }: { postId: number; commentId?: number | null }, { userId }: Caller) {
      const post = findPost(data, postId, userId)
      if (!isOwnerFor(data, post, userId)) throw new GraphQLError('Only owners notify all members')
      const item = commentId ? findComment(data, commentId, userId).comment : post
      const targeted = unreadsOf(item, post).unreads.map((member) => member!.id)
      notify(tenant, post, userId, { targeted }, commentId ?? undefined)
      return true
    },
    sendPostViewsReport: ({ input }: { input: { postId: number } }, { userId }: Caller) =>
      Boolean(findPost(data, input.postId, userId)),
    createUGCReport: true,
    getMultiAppWhoViewed({ input }: { input: { postId: number; email: string } }, { userId }: Caller) {
      findPost(data, input.postId, userId)
      return data.viewersReports.push(input) > 0
    },
  }
}
