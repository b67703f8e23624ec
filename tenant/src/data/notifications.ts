import type { Member } from './members.ts'
import type { Post } from './posts.ts'
import type { Room } from './rooms.ts'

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

type Occasion = Pick<Notification, 'userId' | 'type' | 'read'>

const noticeOf = (memberId: number, post: Post, occasion: Occasion & { type: Reason }): Notification => ({
  memberId,
  id: post.id,
  title: post.content.title,
  thumbnailUrl: post.content.coverUrl,
  roomId: post.roomId,
  folderId: post.folderId,
  reason: reasons[occasion.type][0],
  timestamp: post.lastCommentTimestamp ?? post.createdTimestamp,
  ...occasion,
})

const onOwn: Reason[] = ['replied_to_post', 'like']
const onOthers: Reason[] = ['mentioned', 'following_post']

/** More than a page of them for the first member, of which the latest three are unread. */
const ofFirst = (posts: Post[]) =>
  Array.from({ length: 40 }, (_, index) => {
    const post = posts.find(({ id }) => id === 100 - index)!
    const type = (post.userId === 1 ? onOwn : onOthers)[index % 2]!
    return noticeOf(1, post, { userId: 2 + (index % 5), type, read: index > 2 })
  })

/** Of what has happened to a post, that which a member is told. */
function occasionOf(memberId: number, post: Post): { userId?: number; type: Reason } {
  const { userId, comments, likedBy, recipientIds, content } = post
  const speaker = comments.findLast((comment) => comment.userId !== memberId)?.userId
  const assigned = content.form.assigned_to?.value as { user_id?: number }[] | undefined
  if (userId === memberId && !speaker) return { userId: likedBy.find((id) => id !== memberId), type: 'like' }
  if (userId === memberId) return { userId: speaker, type: 'replied_to_post' }
  if (recipientIds) return { userId, type: 'private_message' }
  if (assigned?.some(({ user_id }) => user_id === memberId)) return { userId, type: 'task_assigned' }
  if (speaker) return { userId: speaker, type: post.id % 2 ? 'mentioned' : 'following_post' }
  return { userId, type: post.id % 3 ? 'subscribed_folder' : 'following_user' }
}

const COUNT = 24

/** The latest of a member's rooms. Two are unread. */
function ofMember(memberId: number, posts: Post[], rooms: Room[]) {
  const own = new Set(rooms.filter(({ memberIds }) => memberIds.includes(memberId)).map(({ id }) => id))
  const isSeen = ({ roomId, recipientIds }: Post) => recipientIds?.includes(memberId) ?? own.has(roomId)
  return posts
    .filter((post) => !post.draft && !post.scheduledDraft && !post.archived && !post.deleted && isSeen(post))
    .map((post) => ({ post, ...occasionOf(memberId, post) }))
    .flatMap(({ post, userId, type }) => (userId ? noticeOf(memberId, post, { userId, type, read: true }) : []))
    .sort((one, other) => other.timestamp - one.timestamp)
    .slice(0, COUNT)
    .map((notice, place) => ({ ...notice, read: place > 1 }))
}

/** Who signs in to look around finds something there. */
const visitors = ['ben', 'chiara', 'dmitri', 'eva', 'farid', 'kofi.eriksen', 'lena.berg', 'greta', 'AppSupport']

export const createNotifications = (members: Member[], posts: Post[], rooms: Room[]): Notification[] => [
  ...ofFirst(posts),
  ...members.filter(({ username }) => visitors.includes(username)).flatMap(({ id }) => ofMember(id, posts, rooms)),
]
