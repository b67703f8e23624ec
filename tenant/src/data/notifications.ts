import type { Comment } from './comments.ts'
import { formKeyOf } from './forms.ts'
import { isNamedIn, type Member } from './members.ts'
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

type Happening = Pick<Notification, 'userId' | 'commentId' | 'read' | 'timestamp'> & { type: Reason }

/** What a member is told of a post, in their own language. */
export const noticeOf = ({ id: memberId, languageCode }: Member, post: Post, about: Happening): Notification => ({
  ...about,
  memberId,
  id: post.id,
  title: post.content.title,
  thumbnailUrl: post.content.coverUrl,
  roomId: post.roomId,
  folderId: post.folderId,
  reason: reasons[about.type][languageCode === 'de-DE' ? 1 : 0],
})

/** Why a member was told of a post, and who caused it. Whoever opens the post sees that it is true. */
function causeOf(member: Member, post: Post, room?: Room): { type: Reason; userId: number } | undefined {
  const { id, alias } = member
  const { comments, likedBy, content } = post
  const isOwn = post.userId === id
  const author = !isOwn && post.userId
  const assigned = content.form.assigned_to?.value
  const isForAll = !assigned && formKeyOf(post.formId) === 'task'
  const folder = room?.folders.find((each) => each.id === post.folderId)
  const lastOf = (isMeant: (comment: Comment) => boolean) =>
    comments.findLast((comment) => comment.userId !== id && !comment.deleted && isMeant(comment))?.userId
  const ownComments = comments.filter(({ userId }) => userId === id).map((comment) => comment.id)
  const causes: [Reason, userId?: number | false][] = [
    ['task_assigned', (isForAll || isNamedIn(assigned, member)) && author],
    ['mentioned', `${content.form.body?.value}`.includes(`@${alias} `) && author],
    ['private_message', !room && author],
    ['replied_to_post', isOwn && lastOf(({ parentId }) => !parentId)],
    ['replied_to_comment', lastOf(({ parentId }) => ownComments.includes(parentId))],
    ['subscribed_folder', folder?.subscriberIds.includes(id) && author],
    ['loop_mention', post.featured && author],
    ['like', isOwn && likedBy.find((userId) => userId !== id)],
  ]
  for (const [type, userId] of causes) if (userId) return { type, userId }
}

/** Who signs in to look around finds something there. */
const visitors = 'ada ben chiara dmitri eva farid kofi.eriksen lena.berg greta AppSupport'.split(' ')
/** More than a page. */
const COUNT = 40

/** The latest of each visitor. Three are unread. */
export function createNotifications(members: Member[], posts: Post[], rooms: Room[]) {
  const timeOf = (post: Post) => post.lastCommentTimestamp ?? post.createdTimestamp
  const latest = posts
    .filter(({ draft, scheduledDraft, archived, deleted }) => !draft && !scheduledDraft && !archived && !deleted)
    .sort((one, other) => timeOf(other) - timeOf(one))
    .slice(0, 400) // each test has a tenant of its own, and waits for it

  function noticesFor(member: Member) {
    const own = rooms.filter(({ memberIds }) => memberIds.includes(member.id))
    const notices: Notification[] = []
    for (const post of latest) {
      const room = own.find(({ id }) => id === post.roomId)
      const cause = (room || post.recipientIds?.includes(member.id)) && causeOf(member, post, room)
      if (cause) notices.push(noticeOf(member, post, { ...cause, read: notices.length > 2, timestamp: timeOf(post) }))
      if (notices.length === COUNT) break
    }
    return notices
  }
  return members.filter(({ username }) => visitors.includes(username)).flatMap(noticesFor)
}
