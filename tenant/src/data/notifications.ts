import type { Post } from './posts.ts'

export interface Notification {
  /** Whom it is for. */
  memberId: number
  /** The post that it is about. */
  id: number
  /** The one of its comments that it is about. */
  commentId?: number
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

/**
 * Why members are told of something, by the type of the notice: in English, in German, and the setting that allows it.
 * Whoever has several reasons gets the first one.
 */
export const reasons = {
  task_assigned: ['has a task for you', 'hat eine Aufgabe für dich', 'task_assigned'],
  mentioned: ['mentioned you', 'hat dich erwähnt', 'mentions'],
  private_message: ['wrote to you', 'hat dir geschrieben'],
  replied_to_comment: ['answered your comment', 'hat deinen Kommentar beantwortet', 'subscribed_posts'],
  replied_to_post: ['commented on your post', 'hat deinen Beitrag kommentiert', 'subscribed_posts'],
  following_post: [
    'commented on a post that you follow',
    'hat einen Beitrag kommentiert, dem du folgst',
    'subscribed_posts',
  ],
  subscribed_folder: [
    'has news in a room that you follow',
    'hat Neues in einem Raum, dem du folgst',
    'subscribed_rooms_folders',
  ],
  following_user: ['has news, and you follow them', 'hat Neues, und du folgst diesem Mitglied', 'subscribed_members'],
  subscribed_search: [
    'has news that a search of yours finds',
    'hat Neues, das eine deiner Suchen findet',
    'subscribed_search',
  ],
  loop_mention: ['has news for the whole room', 'hat Neues für den ganzen Raum', 'mentions'],
  like: ['likes what you wrote', 'gefällt, was du geschrieben hast', 'likes'],
  targeted: ['reminds you of this', 'erinnert dich daran'],
} satisfies Record<string, [english: string, german: string, setting?: string]>
export type Reason = keyof typeof reasons

const onOwn: Reason[] = ['replied_to_post', 'like']
const onOthers: Reason[] = ['mentioned', 'following_post']

/** More than a page of them for the first member, of which the latest three are unread. */
export const createNotifications = (posts: Post[]): Notification[] =>
  Array.from({ length: 40 }, (_, index) => {
    const post = posts.find(({ id }) => id === 100 - index)!
    const type = (post.userId === 1 ? onOwn : onOthers)[index % 2]!
    return {
      memberId: 1,
      id: post.id,
      title: post.content.title,
      thumbnailUrl: post.content.coverUrl,
      roomId: post.roomId,
      folderId: post.folderId,
      userId: 2 + (index % 5),
      type,
      reason: reasons[type][0],
      read: index > 2,
      timestamp: post.lastCommentTimestamp!,
    }
  })
