import { useLayoutEffect } from 'react'
import { usePostPublishedInRoomSubscription } from '~/graphql/hooks/posts/subscriptions/usePostPublishedInRoomSubscription'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'

/**
 * Reads what a page shows when it opens, whenever `read` is another question, and with each new post of the room. Whoever
 * shows the answer tells of a failure. Returns what grows with the posts, for what else is read with them.
 */
export function useReadWithPosts(roomId: string, read: () => Promise<unknown>) {
  // Before anything is painted: what is held shows at once.
  useLayoutEffect(() => {
    read().catch(() => {})
  }, [read])
  const { reloads } = usePostPublishedInRoomSubscription({ roomId })
  useListReloads({ reloads }, () => void read().catch(() => {}))
  return reloads
}
