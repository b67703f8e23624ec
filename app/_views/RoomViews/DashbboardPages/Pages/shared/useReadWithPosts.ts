import { useLayoutEffect } from 'react'
import { usePostPublishedInRoomSubscription } from '~/graphql/hooks/posts/subscriptions/usePostPublishedInRoomSubscription'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'

/**
 * Reads what a page shows when it opens, whenever `read` is another question, and with each new post of the room. Whoever
 * shows the answer tells of a failure. Returns what grows with the posts, for what else is read with them.
 */
export function useReadWithPosts(
  roomId: string,
  read: () => Promise<unknown>,
  /** Where reading the same anew differs. */
  readAnew = read,
) {
  // What is held shows before anything is painted.
  useLayoutEffect(() => {
    read().catch(() => {})
  }, [read])
  const { reloads } = usePostPublishedInRoomSubscription({ roomId })
  useListReloads({ reloads }, () => void readAnew().catch(() => {}))
  return reloads
}
