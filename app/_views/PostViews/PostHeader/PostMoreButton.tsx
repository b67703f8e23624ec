import type { SavedPost } from '~/_components/Post/PostContext/types'

/** Further actions on the post. */
export function PostMoreButton({ post: _ }: { post: SavedPost }) {
  return null
}
