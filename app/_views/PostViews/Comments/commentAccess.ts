import type { SavedPost } from '~/_components/Post/PostContext/types'

/** Whether a post takes comments, or why it takes none. `unsure`: what is known of it may be out of date. */
export type CommentAccess = 'open' | 'turnedOff' | 'archived' | 'unsure'

export function accessOf(post: SavedPost | null | undefined, isCurrent = true): CommentAccess {
  if (post?.archived || post?.deleted) return 'archived'
  if (post?.prohibitComments) return 'turnedOff'
  return isCurrent ? 'open' : 'unsure'
}

export const isClosed = (access: CommentAccess) => access === 'archived' || access === 'turnedOff'

/** What is written can't be sent. Where comments are turned off, those that are out can still be changed. */
export const isLocked = ({ access, isDraft }: { access: CommentAccess; isDraft: boolean }) =>
  isDraft ? isClosed(access) : access === 'archived'
