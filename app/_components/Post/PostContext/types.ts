import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import type { SearchEntity } from '~/graphql/hooks/search/utils/SearchEntity'
import { enumeration } from '~/types/enumeration'

/** What happens to the post: `search` shows the fields of its form as filters. */
export const ModeTypes = enumeration('add', 'edit', 'view', 'search')
export type ModeTypes = keyof typeof ModeTypes

/** The post as the server returned it last. */
export type SavedPost = PostDetails & {
  /** It is still to come in full: this is what a list told of it. */
  cached?: true
}

/** What openers of a new post already know of it; with an `id` it is a draft that goes on. */
export interface PreFilledPost extends Partial<Omit<SavedPost, 'room' | 'content' | 'privatePostRecipients'>> {
  room?: { id: number; name?: string | null; iconUrl?: string | null } | null
  content?: { title?: string | null; form?: Record<string, FormEntry> } | null
  privatePostRecipients?: PostRecipient[] | null
  eventPostId?: number
  /** The post is an event: rooms and folders without events are not offered. */
  filterEventRooms?: boolean
}
/** Without a member's `id` whoever reads mails at the address. */
export interface PostRecipient {
  id?: number | null
  displayName?: string | null
  avatarSrc?: string | null
  email?: string | null
}

export interface FormEntry {
  name?: string
  // biome-ignore lint/suspicious/noExplicitAny: each type of field has its own
  value: any
}

/** The parts of a post that were changed since the editor opened, in the form in which they are sent. */
export interface PostContent {
  title?: string
  /** By the names of the fields. */
  form?: Record<string, FormEntry>
  /** Ids of members with "," between them. */
  mentions?: string
  /** Tags with "," between them, or an empty list. */
  tags?: string | string[]
  /** Those of the whole post, inline images included. */
  // biome-ignore lint/suspicious/noExplicitAny: the list editor's items, and stored attachments
  attachments?: any[]
  /** Null: the cover was taken away. */
  coverAttachmentId?: number | null
}

export interface PostState {
  roomId: number | null
  formId: number | null
  folderId: number | null
  /** As soon as the post exists on the server, be it as a draft. */
  postId: number | null
  content: PostContent
  recipientUserIds?: number[]
  recipientEmails?: string[]
  eventPostId?: number
}

/** Whom the server tells of the post. */
export const NotificationType = enumeration('notifySubscribedToRoom', 'notifyRoom', 'doNotNotify')
export type NotificationType = keyof typeof NotificationType

export const notificationTypeMap = {
  notifySubscribedToRoom: 'standard',
  notifyRoom: 'allMembers',
  doNotNotify: 'silent',
} as const

/** What an edit of a recurring event applies to: `all` is this one and those after it. */
export const EventEditMode = enumeration('only_one', 'all')
export type EventEditMode = keyof typeof EventEditMode

/** Of the client or of the server; `inputName` is the field's, or "title". */
export interface ValidationError {
  inputName: string
  message?: string
}

/** What a picker shows of a value whose written form has no names. */
export type ChosenEntities = SearchEntity[]
