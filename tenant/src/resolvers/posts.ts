/*
 * Serves single posts and the lists of who liked, viewed or hasn't viewed a post or comment, and
 * keeps track of what a member has read. Reading leaves two traces: an entry in the post's
 * `views`, made by `addView`, and the `read` mark on the member's notices, set by `markNotices`.
 * `getPost` and `markAllRead` write these and then have the member's counts told anew. The lists
 * are worked out from the stored records on request.
 */
import { uniq } from 'es-toolkit'
import type { Caller, TenantContext } from '../context.ts'
import type { Notification } from '../data/notifications.ts'
import type { Post, Readable } from '../data/posts.ts'
import { now } from '../now.ts'
import { findPost, hasRead, isCurrent, postFor, tellCount } from './postAccess.ts'

export const posts = (tenant: TenantContext) => {
  const { data, events } = tenant
  const membersOf = (ids: number[]) => ids.map((userId) => data.members.find(({ id }) => id === userId))

  const anyPost = (postId: number) => data.posts.find(({ id }) => id === postId)
  const postWith = (commentId: number) => data.posts.find(({ comments }) => comments.some(({ id }) => id === commentId))
  const findComment = (commentId: number) => postWith(commentId)?.comments.find(({ id }) => id === commentId)

  const viewsOf = (item: Readable | undefined) =>
    item && {
      total: item.views.length,
      views: item.views.map((view) => ({ ...view, user: membersOf([view.userId])[0] })),
    }
  // Whoever belongs to the post's room and isn't among the item's viewers. For a comment, the
  // viewers are the comment's and the room is that of its post. Without a room the result is an
  // empty list and a total of 0.
  const unreadsOf = (item: Readable | undefined, post: Post | undefined) => {
    const readers = item?.views.map(({ userId }) => userId) ?? []
    const room = data.rooms.find(({ id }) => id === post?.roomId)
    const unreads = membersOf(room?.memberIds.filter((id) => !readers.includes(id)) ?? [])
    return { total: unreads.length, unreads }
  }

  const addView = ({ userId: author, views }: Post, userId: number) => {
    // Authors aren't entered as viewers of their own posts, and a second visit adds nothing, so
    // the number of entries is the number of people.
    if (author === userId || views.some((view) => view.userId === userId)) return
    views.unshift({ userId, timestamp: now(), sinceEdit: true })
  }
  /** Marks a member's notices as read, and tells whether there were any unread ones. */
  function markNotices(userId: number, isMeant: (notice: Notification) => boolean) {
    const unread = data.notifications.filter((notice) => notice.memberId === userId && !notice.read && isMeant(notice))
    for (const notice of unread) notice.read = true
    const action = 'read_inbox_notification'
    // Clients hear of it just when a notice has changed, so opening the same post again sends no
    // event.
    if (unread.length)
      events.publish('notificationListHasBeenRead', { appId: data.appSettings.vapp_id, userId, action })
    return unread.length > 0
  }

  return {
    /** Whoever opens a post has read it, and what they were told of it. */
    getPost({ postId }: { postId: number }, { userId }: Caller) {
      const post = findPost(data, postId, userId)
      // This must come before `addView`, which would make the post count as read and hide that the
      // count has changed.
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
      // Any type but "notifications" and "room" means the rooms of the member's home feed.
      const rooms = type === 'room' ? [roomId] : homefeedRoomIds
      // The unread posts are collected before any view is added, because their rooms are needed
      // again below, when `hasRead` would no longer find them.
      const unread = data.posts.filter(
        (post) => rooms.includes(post.roomId) && isCurrent(post) && !hasRead(data, post, userId),
      )
      for (const post of unread) addView(post, userId)
      const appId = data.appSettings.vapp_id
      if (type === 'room') events.publish('allPostsReadRoom', { appId, userId, roomId, action: 'read_all_loop_posts' })
      else events.publish('allPostsReadHomefeed', { appId, userId, action: 'read_all_posts' })
      // One message goes out for a room, however many posts were read there: posts from rooms 5, 5
      // and 8 give two.
      for (const id of uniq(unread.map((post) => post.roomId))) tellCount(tenant, userId, id, 'read')
      return true
    },
    getPostLikes: ({ postId }: { postId: number }) => membersOf(anyPost(postId)?.likedBy ?? []),
    getCommentLikes: ({ commentId }: { commentId: number }) => membersOf(findComment(commentId)?.likedBy ?? []),
    getPostViews: ({ postId }: { postId: number }) => viewsOf(anyPost(postId)),
    getCommentViews: ({ commentId }: { commentId: number }) => viewsOf(findComment(commentId)),
    getPostUnreads: ({ postId }: { postId: number }) => unreadsOf(anyPost(postId), anyPost(postId)),
    getCommentUnreads: ({ commentId }: { commentId: number }) => unreadsOf(findComment(commentId), postWith(commentId)),
    sendPostViewsReport: true,
    createUGCReport: true,
    // `push` returns the new length, which is at least 1, so the answer is true once the report is
    // stored.
    getMultiAppWhoViewed: ({ input }: { input: { postId: number; email: string } }) =>
      data.viewersReports.push(input) > 0,
  }
}
