/*
 * Decides who hears of a post, comment or like, and delivers the notices. audienceOf sorts member
 * ids by reason, and notify turns such an audience into at most one notice per member, stored in
 * data.notifications and announced through events. The post must already be in its published state
 * when notify runs, because maySee lets nobody but the author see a draft.
 */
import { unescape as decode, escape as escapeHTML, escapeRegExp } from 'es-toolkit/string'
import type { TenantContext } from '../../context.ts'
import type { Comment } from '../../data/comments.ts'
import type { Data } from '../../data/data.ts'
import { isNamedIn, type Member } from '../../data/members.ts'
import { type Notification, noticeOf, type Reason, reasons } from '../../data/notifications.ts'
import type { Post } from '../../data/posts.ts'
import { settingsOf } from '../../data/rooms.ts'
import { now } from '../../now.ts'
import { findsPost } from '../search/searchResults.ts'
import { maySee, tellCount } from './postAccess.ts'
import { fieldsOf, isOwnerFor, roomOf } from './postRights.ts'

/** Members by why they are told. */
type Audience = Partial<Record<Reason, number[]>>

const idsOf = (members: Member[]) => members.map(({ id }) => id)

/** As in "Ask @ben, he knows". */
function namedInText({ members }: Data, html: string) {
  const text = decode(html.replace(/<[^>]*>|&nbsp;/g, ' '))
  const isNamed = (alias: string) => new RegExp(`(^|\\s)@${escapeRegExp(alias)}[.,:;!?)]*(\\s|$)`, 'i').test(text)
  // Without the test for an alias, a lone "@" would name everyone who has none.
  return idsOf(members.filter(({ alias }) => alias && isNamed(`${alias}`)))
}

/** Who is told of a post, or of a comment on it, once it is published. Each has a policy of its own. */
export function audienceOf(data: Data, post: Post, notifyPolicy = post.notifyPolicy, comment?: Comment): Audience {
  if (notifyPolicy === 'silent') return {}
  const room = roomOf(data, post)
  // whoever has scheduled it may own the room no longer
  const isForAll = notifyPolicy === 'allMembers' && (comment || isOwnerFor(data, post, post.userId))
  // For comments the right to tell all is not checked here; publishPostComment does that before it
  // calls.
  const loop_mention = isForAll ? room?.memberIds : []
  if (comment) {
    // A top-level comment has no parent to find, so nobody is told of an answer.
    const answered = post.comments.find(({ id }) => id === comment.parentId)
    return {
      mentioned: namedInText(data, comment.content.body),
      replied_to_comment: answered ? [answered.userId] : [],
      replied_to_post: [post.userId],
      following_post: post.subscriberIds,
      loop_mention,
    }
  }
  const { form, mentions } = post.content
  const mentioning = fieldsOf(data, post).filter(({ type }) => type === 'mention')
  const namedIn = (...values: unknown[]) =>
    idsOf(data.members.filter((member) => values.some((value) => Array.isArray(value) && isNamedIn(value, member))))
  const folder = room?.folders.find(({ id }) => id === post.folderId)
  return {
    task_assigned: namedIn(form.assigned_to?.value),
    mentioned: namedIn(mentions, ...mentioning.map(({ name }) => form[name]?.value)),
    private_message: post.recipientIds,
    subscribed_folder: settingsOf(room).requestRoom ? room?.ownerIds : folder?.subscriberIds,
    following_user: data.members.find(({ id }) => id === post.userId)?.followerIds,
    subscribed_search: data.savedSearches
      .filter((search) => search.subscribed && findsPost(data, search, post))
      .map(({ userId }) => userId),
    loop_mention,
  }
}

/** How a member wants to hear of something. */
function waysTo({ notificationSettings }: Member, reason: Reason) {
  const { globalEmail, globalPush, detailSettings } = notificationSettings
  const [, , setting] = reasons[reason] as string[]
  // A reason without a detail setting counts as wanted both ways, but the global switches still
  // apply. With globalPush off and globalEmail on, it comes out as email only.
  const { email, push } = detailSettings.find(({ name }) => name === setting) ?? { email: true, push: true }
  return { email: globalEmail && email, push: globalPush && push }
}

const aboutKeys = ['memberId', 'id', 'commentId', 'userId', 'type'] as const

/** Gives members a notice of what somebody has done to a post. Those who want no push messages find it in their list. */
export function notify(tenant: TenantContext, post: Post, userId: number, audience: Audience, commentId?: number) {
  const { data, events } = tenant
  const appId = data.appSettings.vapp_id
  const { displayName, avatarSrc } = data.members.find(({ id }) => id === userId)!
  for (const member of data.members) {
    const { id: memberId, disabled } = member
    if (memberId === userId || disabled || !maySee(data, post, memberId)) continue
    // The order of the keys in reasons is the order of precedence. A member who is both mentioned
    // and following gets one notice, under whichever comes first and isn't switched off; a muted
    // reason gives way to the next, and with none left there is no notice.
    const type = (Object.keys(reasons) as Reason[]).find((reason) => {
      const { email, push } = waysTo(member, reason)
      return audience[reason]?.includes(memberId) && (email || push)
    })
    if (!type) continue
    const about = { memberId, id: post.id, commentId, userId, type }
    const isSame = (held: Notification) => aboutKeys.every((key) => held[key] === about[key])
    // Only likes are held to one notice. Liking, unliking and liking again finds the first one,
    // matched on all aboutKeys, while other reasons may repeat.
    if (type === 'like' && data.notifications.some(isSame)) continue // it was taken back in between
    const notice = noticeOf(member, post, { ...about, read: false, timestamp: now() })
    data.notifications.unshift(notice)
    events.publish('notificationListHasNewPost', { appId, userId: memberId, action: 'new_inbox_notification' })
    // Comes after the notice is stored, so that a client asking for its counts finds it included.
    tellCount(tenant, memberId, 0, 'new')
    if (!waysTo(member, type).push) continue
    events.publish('notifyUser', {
      ...{ appId, userId: memberId, title: displayName, body: escapeHTML(`${notice.reason}: ${notice.title}`) },
      ...{ iconUrl: avatarSrc, route: `/notifications/posts/${post.id}` },
    })
  }
}
