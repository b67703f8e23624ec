import { decodeReferences } from 'kits/content/decodeReferences'
import type { SavedPost } from './PostContext/types'

/** The editor takes what openers fill in as typed, so no reference is left in it. */
export const titleOfReply = (post: Pick<SavedPost, 'content'> | null) =>
  `RE: ${decodeReferences(post?.content?.title ?? '')}`
