import { mapValues } from 'es-toolkit'
import { getInitialState } from './reducer'
import type { PostRecipient, PostState, PreFilledPost, SavedPost } from './types'

export interface PostStart {
  savedPost?: SavedPost | null
  preFilledPost?: PreFilledPost
  isPrivate: boolean
}

/** The author stands in the list too, or not, as the server likes. */
export function recipientsOf({
  privatePostRecipients,
  user,
}: Partial<Pick<SavedPost, 'user'>> & Pick<PreFilledPost, 'privatePostRecipients'>) {
  const recipients: PostRecipient[] = privatePostRecipients ?? []
  const authorId = user?.id
  const others = recipients.filter(({ id }) => !id || id !== authorId)
  const list = others.length ? others : recipients
  return {
    recipientUserIds: list.flatMap(({ id }) => id ?? []),
    recipientEmails: list.flatMap(({ id, email }) => (id ? [] : (email ?? []))),
  }
}

/** What an opener pre-fills is taken as the member's own entries, once. Of a saved post only the recipients are needed. */
export function getStart({ savedPost = null, preFilledPost, isPrivate }: PostStart): PostState {
  const state = getInitialState(savedPost)
  const { privatePostRecipients, room, eventPostId, content } = preFilledPost ?? {}
  if (savedPost) return { ...state, ...(isPrivate && recipientsOf(savedPost)) }
  const { title, form } = content ?? {}
  return {
    ...state,
    roomId: room?.id ?? null,
    ...(isPrivate && recipientsOf({ privatePostRecipients })),
    ...(eventPostId && { eventPostId }),
    content: { ...(title && { title }), ...(form && { form: mapValues(form, ({ value }) => ({ value })) }) },
  }
}
