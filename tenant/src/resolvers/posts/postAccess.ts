/*
 * Holds the rules for who may see a post, what counts as current or read, and how a post looks to
 * one member. maySee is the basis: findPost throws where it says no, and the unread counts leave
 * such posts out. isCurrent is a separate question, so archived and deleted posts can still be
 * found by id. postFor does not check access itself, so callers have to do so first.
 */
import { groupBy, mapValues, pick, sumBy } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { TenantContext } from '../../context.ts'
import type { ChatMessage } from '../../data/chats.ts'
import type { Data } from '../../data/data.ts'
import type { Post } from '../../data/posts.ts'
import { type Room, settingsOf } from '../../data/rooms.ts'
import { meetsRequirements } from '../attachments/requirements.ts'
import { progressOf } from '../dashboards/taskAssignees.ts'
import { filesNow } from '../fileNow.ts'
import { typeOf, usedForm } from '../forms/forms.ts'
import { answerSeenBy, statusFor } from './postAnswers.ts'
import { formSeenBy, roomOf } from './postRights.ts'
import { prerequisitesFor } from './prerequisites.ts'

/**
 * A scheduled post is hidden like a draft until its flag is gone.
 */
export const isPublished = ({ draft, scheduledDraft }: Post) => !draft && !scheduledDraft

/** Posts are for the members of their room or their recipients, and drafts for nobody but their author. */
export const maySee = ({ rooms }: Data, post: Post, userId: number) =>
  post.userId === userId ||
  (isPublished(post) &&
    (post.recipientIds ?? rooms.find(({ id }) => id === post.roomId)?.memberIds)?.includes(userId) === true)

export function findPost(data: Data, postId: number, userId: number) {
  const post = data.posts.find(({ id }) => id === postId)
  // A hidden post gives the same error as a missing one, so the answer doesn't reveal that it
  // exists.
  if (!post || !maySee(data, post, userId)) throw new GraphQLError('No such post')
  return post
}

export const hasRead = ({ members }: Data, post: Post, userId: number) =>
  post.userId === userId ||
  post.createdTimestamp <= members.find(({ id }) => id === userId)!.readUntil ||
  post.views.some((view) => view.userId === userId)

/** What lists and counts speak of: neither drafts nor what was put away. */
export const isCurrent = (post: Post) => isPublished(post) && !post.archived && !post.deleted

export const currentPostsIn = ({ posts }: Data, { id }: Room) =>
  posts.filter((post) => post.roomId === id && isCurrent(post))

/** Whether the post is a lesson of a course, and the member has done it. */
export const hasCompleted = (data: Data, post: Post, memberId: number) =>
  isCurrent(post) && typeOf(data, post) === 'training' && statusFor(data, post, memberId) === 'Completed'

/** Whoever has the address of something in a public room gets it without a session, as other programs ask. */
export function isOpenTo(data: Data, post: Post, userId?: number) {
  const room = roomOf(data, post)
  // isCurrent comes first, so drafts, archived and deleted posts are closed here even to their
  // author. Without a userId only the public room can open a post.
  return isCurrent(post) && ((room && !room.isPrivate) || (userId !== undefined && maySee(data, post, userId)))
}

/** What a member has not read yet, by menu entry. */
export function unreadCountsOf(data: Data, userId: number): Record<string, number> {
  const unread = data.posts.filter(
    (post) => isCurrent(post) && !hasRead(data, post, userId) && maySee(data, post, userId),
  )
  // Posts are counted under their room's key, such as l4 for room 4, and those without a room
  // under vpp.
  const ofPosts = mapValues(
    groupBy(unread, ({ roomId }) => (roomId ? `l${roomId}` : 'vpp')),
    ({ length }) => length,
  )
  const ofChats = Object.fromEntries(
    data.chats
      .filter(({ memberIds }) => memberIds.includes(userId))
      .map(({ id, messages, readUpTo }) => {
        // A member with no entry in readUpTo has read nothing, so each message with an id above 0
        // counts unless it was deleted.
        const isUnread = (message: ChatMessage) => !message.deleted && message.id > (readUpTo[userId] ?? 0)
        return [`l${id}`, messages.filter(isUnread).length]
      }),
  )
  // Counts stored for the member replace the computed ones as a whole; the two are not merged.
  const counts: Record<string, number> = data.unreadCounts[userId] ?? { ...ofPosts, ...ofChats }
  const { homefeedRoomIds } = data.members.find(({ id }) => id === userId)!
  // vpp starts at 0, since groupBy makes no key for an empty group. vh adds up the home feed's
  // rooms: with rooms 4 and 9 in it, { l4: 2, l9: 1, vpp: 3 } gives 3. vnf is counted from the
  // notices themselves, even when the other counts are stored ones.
  return {
    vpp: 0,
    ...counts,
    vh: sumBy(homefeedRoomIds, (id) => counts[`l${id}`] ?? 0),
    vnf: data.notifications.filter(({ memberId, read }) => memberId === userId && !read).length,
  }
}

/** The counts that something in a room, or in none (0), may have changed. */
export const countsAround = (data: Data, roomId: number, userId: number) => ({
  [`l${roomId}`]: 0,
  ...pick(unreadCountsOf(data, userId), [`l${roomId}`, 'vpp', 'vnf']),
})

/** Has a member's client ask for these counts. */
export const tellCount = ({ data, events }: TenantContext, userId: number, roomId: number, action: string) =>
  events.publish('unreadPostCountUpdate', { appId: data.appSettings.vapp_id, userId, roomId, action })

/** A post as one member gets it. */
export function postFor(data: Data, post: Post, userId: number) {
  const room = data.rooms.find(({ id }) => id === post.roomId)
  const membersOf = (ids: number[] = []) => data.members.filter(({ id }) => ids.includes(id))
  const prerequisites = prerequisitesFor(data, post, userId)
  // The reader's own answer comes second, so that it replaces the viewer_input of the form.
  const form = { ...formSeenBy(data, post, userId), ...answerSeenBy(post, userId) }
  // form is a new object and prereq_ids is copied as well, so the stored post keeps its own value.
  if (form.prereq_ids) form.prereq_ids = { ...form.prereq_ids, value: prerequisites }
  // The order of the spread matters. The entries before ...post are defaults that the post's own
  // values override, so a post with prohibitComments set to false wins over its room's setting.
  // The entries after it are worked out for this reader and replace stored values of the same
  // name, such as type. With no prerequisites, every yields true and they count as completed.
  return {
    draft: false,
    scheduledDraft: false,
    featured: false,
    archived: false,
    prohibitComments: settingsOf(room).prohibitComments === true,
    lastCommentTimestamp: post.createdTimestamp,
    requirementsMet: meetsRequirements(data, post, userId),
    prerequisitesCompleted: prerequisites.every(({ completed }) => completed),
    ...post,
    content: { ...post.content, ...filesNow(data, { ...post.content, form }) },
    appId: data.appSettings.vapp_id,
    room,
    folder: room?.folders.find(({ id }) => id === post.folderId),
    form: usedForm(data, post),
    type: typeOf(data, post),
    typeSpecificProps: {
      ...post.typeSpecificProps,
      status: statusFor(data, post, userId),
      datetime: post.content.form.event_datetime?.value,
      dueDate: post.content.form.due_date?.value,
      progress: typeOf(data, post) === 'task' ? progressOf(data, post) : undefined,
    },
    user: membersOf([post.userId])[0],
    totalLikes: post.likedBy.length,
    likedByMe: post.likedBy.includes(userId),
    totalComments: post.comments.filter(({ draft }) => !draft).length,
    bookmarked: post.bookmarkedBy?.includes(userId) ?? false,
    subscribed: post.subscriberIds?.includes(userId) ?? false,
    shareable: !post.recipientIds,
    shareUrl: `${data.origin}/posts/${post.id}`,
    read: hasRead(data, post, userId),
    isPrivate: Boolean(post.recipientIds),
    privatePostRecipients: [
      ...membersOf(post.recipientIds),
      ...(post.recipientEmails ?? []).map((email) => ({ email })),
    ],
    recurring: {
      isRecurring: Boolean(post.series),
      isLeading: post.series === post.id,
      isSplit: post.isSplit ?? false,
      isProcessing: post.isProcessing ?? false,
    },
  }
}
