import type { SavedPost } from '~/_components/Post/PostContext/types'

/**
 * Whether a post takes comments, or why it takes none. `gone`: it can't be reached any more, as when its room is deleted.
 * `unsure`: what is known of it may be out of date.
 */
export type CommentAccess = 'open' | 'turnedOff' | 'archived' | 'deleted' | 'gone' | 'unsure'

export function accessOf(
  post: SavedPost | null | undefined,
  isCurrent = true,
  isClosedToMember = false,
): CommentAccess {
  if (post?.deleted) return 'deleted'
  if (isClosedToMember) return 'gone'
  if (post?.archived) return 'archived'
  if (post?.prohibitComments) return 'turnedOff'
  return isCurrent ? 'open' : 'unsure'
}

/** For good: nothing there can be sent, or saved. */
export const isGone = (access: CommentAccess) => access === 'deleted' || access === 'gone'

export const isClosed = (access: CommentAccess) => access === 'archived' || access === 'turnedOff' || isGone(access)

/** What is written can't be sent. Where comments are turned off, those that are out can still be changed. */
export const isLocked = ({ access, isDraft }: { access: CommentAccess; isDraft: boolean }) =>
  isClosed(access) && (isDraft || access !== 'turnedOff')
