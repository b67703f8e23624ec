import type { PostContextState } from './PostContextState'
import type { SavedPost } from './types'

/** It can still be written. Others of the member's tabs and devices publish, schedule and delete drafts too. */
export const isOpenDraft = (post: Pick<SavedPost, 'draft' | 'deleted'> | null | undefined) =>
  !!post?.draft && !post.deleted

/** It is out, or goes out at its time. */
export const isReleased = (post: Pick<SavedPost, 'draft' | 'deleted'> | null | undefined) =>
  !!post && !post.draft && !post.deleted

/** There is something to publish or to schedule. Who tries it with a draft whose place is gone learns what is missing. */
export const canBeReleased = ({ saved, hasLostPlace }: Pick<PostContextState, 'saved' | 'hasLostPlace'>) =>
  !!saved?.id || hasLostPlace

type Post = Pick<PostContextState, 'saved' | 'state' | 'isPostEdited'>

/** There are words that no draft can take: it is still missing, or isn't one any more. */
export const lacksDraft = ({ saved, state, isPostEdited }: Post) =>
  saved ? isPostEdited && !isOpenDraft(saved) : Object.keys(state.content).length > 0
