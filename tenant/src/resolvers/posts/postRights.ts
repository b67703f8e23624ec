import { pickBy } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Comment } from '../../data/comments.ts'
import type { Data } from '../../data/data.ts'
import type { FormField } from '../../data/forms.ts'
import type { Post } from '../../data/posts.ts'
import { mayPost, settingsOf } from '../../data/rooms.ts'
import { isAdministrator } from '../accountRights.ts'
import { usedForm } from '../forms/forms.ts'
import { pluginsFor } from '../plugins/pluginAccess.ts'

export const fieldsOf = (data: Data, post: Post) => usedForm(data, post).fields
export const roomOf = ({ rooms }: Data, { roomId }: Post) => rooms.find(({ id }) => id === roomId)

const ownsRoom = (data: Data, post: Post, userId: number) => roomOf(data, post)?.ownerIds.includes(userId) === true

/** Owners of the post's room, and the administrators of the whole tenant. */
export const isOwnerFor = (data: Data, post: Post, userId: number) =>
  ownsRoom(data, post, userId) || isAdministrator(data, userId)

/** Where comments are turned off, those that are out can still be changed. */
export const mayBeWritten = (data: Data, post: Post, { draft }: Comment) =>
  !post.archived &&
  !post.deleted &&
  !(draft && (post.prohibitComments ?? settingsOf(roomOf(data, post)).prohibitComments))

/** The fields that a member may fill. */
export const fieldsToFill = (data: Data, post: Post, userId: number) =>
  fieldsOf(data, post).filter(
    ({ security }: FormField) =>
      !['owners_only', 'owners_only_create_edit'].includes(security!) || isOwnerFor(data, post, userId),
  )

/** The values that a member may read; authors read what they have written themselves. */
export function formSeenBy(data: Data, post: Post, userId: number) {
  const { form } = post.content
  if (isOwnerFor(data, post, userId)) return form
  const hidden = ['owners_only', ...(post.userId === userId ? [] : ['owners_only_view'])]
  const fields = fieldsOf(data, post)
  const former = usedForm(data, post).removedFields.filter(({ name }) => !fields.some((field) => field.name === name))
  const kept = [...fields, ...former].filter(({ security }) => hidden.includes(security!))
  return pickBy(form, ({ name }) => !kept.some((field) => field.name === name)) as typeof form
}

export function checkRoom(data: Data, post: Post, userId: number) {
  const room = roomOf(data, post)
  if (!room || !mayPost(room, userId)) throw new GraphQLError('You may not write in this room')
}

/** Whoever edits a post also archives and deletes it, and closes its comments. */
export function mayEdit(data: Data, post: Post, userId: number) {
  if (post.draft || post.scheduledDraft) return post.userId === userId
  const rule = pluginsFor(data, userId).find(({ type }) => type === 'AdminOnlyEditPermissions')
  if (rule) {
    const { adminLevel, username } = data.members.find(({ id }) => id === userId)!
    return adminLevel === 'super' || Object.values(rule.typeSpecificProps).includes(username)
  }
  return post.userId === userId || isOwnerFor(data, post, userId) || settingsOf(roomOf(data, post)).wiki === true
}

export const mayFeature = (data: Data, post: Post, userId: number) =>
  isAdministrator(data, userId) ||
  (ownsRoom(data, post, userId) && settingsOf(roomOf(data, post)).allowRoomOwnersToFeaturePosts === true)

/** All readers of a post change a drop-down that is made for that. */
export function mayChange(data: Data, post: Post, userId: number, content: { form?: object } = {}) {
  if (mayEdit(data, post, userId)) return true
  const { form = {}, ...others } = content
  const fields = fieldsOf(data, post).filter(({ name }) => name in form)
  return (
    Object.keys(others).length === 0 &&
    fields.length > 0 &&
    fields.every(({ options, security }) => options.allowInlineEditingBlocks && security === 'all')
  )
}
