import { useState } from 'react'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'

/**
 * Whether the post had gone elsewhere before it was opened in the place of the address. One that moves while it is open
 * stays on the screen: somebody may be editing it.
 */
export function useHasMoved(post: PostDetails | undefined, isInPlace: boolean) {
  const [openedId, setOpenedId] = useState<number>()
  if (post && isInPlace && openedId !== post.id) setOpenedId(post.id)
  return !!post && !isInPlace && openedId !== post.id
}
