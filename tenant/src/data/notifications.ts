import type { Post } from './posts.ts'

export interface Notification {
  /** Whom it is for. */
  memberId: number
  /** The post that it is about. */
  id: number
  title: string
  roomId: number
  folderId: number
  /** Who caused it. */
  userId: number
  type: string
  read: boolean
  reason: string
  /** Unix seconds. */
  timestamp: number
  message?: string
  thumbnailUrl?: string
}

const onOwn = [
  { type: 'replied_to_post', reason: 'commented on your post' },
  { type: 'like', reason: 'likes your post' },
]
const onOthers = [
  { type: 'mentioned', reason: 'mentioned you' },
  { type: 'following_post', reason: 'commented on a post that you follow' },
]

/** More than a page of them for the first member, of which the latest three are unread. */
export const createNotifications = (posts: Post[]): Notification[] =>
  Array.from({ length: 40 }, (_, index) => {
    const post = posts.find(({ id }) => id === 100 - index)!
    return {
      memberId: 1,
      id: post.id,
      title: post.content.title,
      thumbnailUrl: post.content.coverUrl,
      roomId: post.roomId,
      folderId: post.folderId,
      userId: 2 + (index % 5),
      ...(post.userId === 1 ? onOwn : onOthers)[index % 2]!,
      read: index > 2,
      timestamp: post.lastCommentTimestamp!,
    }
  })
