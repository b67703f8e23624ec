import { isEqual, isPlainObject, omit, omitBy, xor } from 'es-toolkit'
import { decodeReferences } from 'kits/content/decodeReferences'
import { sanitizeForEditing } from 'kits/content/sanitizeHTML'
import { definitionOf } from '~/_components/Post/fieldTypes/fieldDefinitions'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { filesIn, toWrittenValue, typesByName } from './toWritten'
import type { PostState, SavedPost } from './types'

interface Versions {
  state: PostState
  saved: SavedPost
}
type SavedAttachment = NonNullable<NonNullable<SavedPost['content']>['attachments']>[number]

const mapToComparableAttachment = (attachment: object) => {
  const { id, note, thumbnailUrl, required, inline } = attachment as Partial<SavedAttachment>
  return { id, note: note || '', thumbnailUrl: thumbnailUrl || '', required: !!required, inline: !!inline }
}
/** For a file without a picture the server may have made one since: nobody can take pictures away. */
function haveFilesChanged(local: object[], saved: object[]) {
  const before = saved.map(mapToComparableAttachment)
  const now = local
    .filter((item) => !(item as { deleted?: boolean }).deleted)
    .map(mapToComparableAttachment)
    .map((file, index) => ({ ...file, thumbnailUrl: file.thumbnailUrl || (before[index]?.thumbnailUrl ?? '') }))
  return !isEqual(now, before)
}
export const listOf = (written: string | string[]) =>
  Array.isArray(written) ? written : written.split(',').filter((part) => part)

/** With or without the author, as the server likes. A post for a room may still have a list from before its move. */
export function havePrivatePostRecipientsChanged({ state, saved }: Versions) {
  const { recipientUserIds, recipientEmails } = state
  const recipients = saved.privatePostRecipients
  if (!saved.isPrivate || !recipients || (!recipientUserIds && !recipientEmails)) return false
  const local = [...(recipientUserIds ?? []), ...(recipientEmails ?? [])]
  const keysOf = (list: typeof recipients) => list.map(({ id, email }) => id ?? email)
  return (
    !isEqual(local, keysOf(recipients)) && !isEqual(local, keysOf(recipients.filter(({ id }) => id !== saved.user?.id)))
  )
}

/** Leaves out the recipients where the saved post has the same: servers may list them in an order of their own. */
export function omitSameRecipients(state: PostState, { privatePostRecipients, user }: SavedPost): PostState {
  const { recipientUserIds = [], recipientEmails = [] } = state
  const theirs = (privatePostRecipients ?? []).map(({ id, email }) => id ?? email)
  const others = xor<unknown>([...recipientUserIds, ...recipientEmails], theirs)
  return others.every((key) => key === user?.id) ? omit(state, ['recipientUserIds', 'recipientEmails']) : state
}

/** A private post has no room, whichever one was chosen before it became private. */
export const hasRoomOrFolderChanged = ({ state, saved }: Versions) =>
  (!!saved.room || !saved.isPrivate) &&
  ((!!state.roomId && state.roomId !== saved.room?.id) || (!!state.folderId && state.folderId !== saved.folder?.id))

export const hasTitleChanged = ({ state: { content }, saved }: Versions) =>
  content.title !== undefined && content.title !== decodeReferences(saved.content?.title ?? '')

export const hasAttachmentsChanged = ({ state: { content }, saved }: Versions) =>
  !!content.attachments && haveFilesChanged(content.attachments, saved.content?.attachments ?? [])

/** A picture that the saved post doesn't have yet counts as a changed attachment already. */
export function hasPostCoverChanged({ state: { content }, saved }: Versions) {
  const { coverAttachmentId: id } = content
  const coverUrl = saved.content?.coverUrl
  if (id === undefined) return false
  if (id === null) return !!coverUrl
  const cover = filesIn(saved.content).find((attachment) => attachment.id === id)
  return !!cover && cover.thumbnailUrl !== coverUrl
}

export function hasMentionsOrMentionsChanged({ state: { content }, saved }: Versions) {
  const { mentions = [], tags } = saved.content ?? {}
  const savedIds = Array.isArray(mentions) ? mentions.map(({ user_id }) => `${user_id}`) : []
  return (
    (content.mentions !== undefined && !isEqual(listOf(content.mentions), savedIds)) ||
    (content.tags !== undefined && !isEqual(listOf(content.tags), tags ?? []))
  )
}

/** Cleaning takes a moment for a long text, which is compared again with every other change of the post. */
const cleaned = new Map<string, string>()
function clean(html: string) {
  const known = cleaned.get(html)
  if (known !== undefined) return known
  if (cleaned.size > 20) cleaned.clear()
  const result = sanitizeForEditing(html)
  cleaned.set(html, result)
  return result
}

/** The server cleans what members write, but for those who administer it. */
export const isTextAreaEdited = (local: unknown, saved: unknown, isSuperAdmin: boolean) => {
  const [text, before] = [local || '', saved || '']
  if (text === before || isSuperAdmin || typeof text !== 'string' || typeof before !== 'string') return text !== before
  return clean(text) !== clean(before)
}

const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

interface Comparison {
  state: PostState
  saved: SavedPost | null
  form?: Pick<FormDetails, 'fields'> | null
  isSuperAdmin: boolean
}

/** A key without a value doesn't reach the server. */
const toSent = (record: Record<PropertyKey, unknown>) => omitBy(record, (value) => value === undefined)

export function hasFormFieldsChanged({ state, saved, form, isSuperAdmin }: Comparison & Versions) {
  const types = typesByName(form)
  const entries = (saved.content?.form ?? {}) as Record<string, { value: unknown } | undefined>
  return Object.entries(state.content.form ?? {}).some(([name, { value }]) => {
    const type = types.get(name)
    if (value === undefined || (form && !type)) return false // until the form has come, every field counts
    const before = entries[name]?.value
    const holds = definitionOf(type)?.holds
    if (holds === 'richText') return isTextAreaEdited(value, before, isSuperAdmin)
    const written = toWrittenValue(type, before)
    if (isEmpty(value) && (isEmpty(written) || isEqual(written, []))) return false
    if (holds === 'files' && Array.isArray(value)) return haveFilesChanged(value, Array.isArray(before) ? before : [])
    const entry = toWrittenValue(type, value)
    return !isEqual(isPlainObject(entry) ? toSent(entry) : entry, written)
  })
}

/** Whether what the member has entered differs from the saved post; a post that isn't saved yet is never edited. */
export function checkIfPostIsEdited({ saved, ...rest }: Comparison) {
  if (!saved) return false
  const versions = { ...rest, saved }
  return [
    havePrivatePostRecipientsChanged,
    hasRoomOrFolderChanged,
    hasTitleChanged,
    hasAttachmentsChanged,
    hasPostCoverChanged,
    hasMentionsOrMentionsChanged,
    hasFormFieldsChanged,
  ].some((hasChanged) => hasChanged(versions))
}
