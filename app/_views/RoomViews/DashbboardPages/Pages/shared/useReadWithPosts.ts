import { useLayoutEffect } from 'react'
import { usePostPublishedInRoomSubscription } from '~/graphql/hooks/posts/subscriptions/usePostPublishedInRoomSubscription'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'

type Read = () => Promise<unknown>

/**
 * Reads what a page shows when it opens, whenever `read` is another question, and with each new post of the room: a list
 * begins with its first page then. Whoever shows the answer tells of a failure. Returns what grows with the posts, for
 * what else is read with them.
 */
export function useReadWithPosts(roomId: string, read: Read, list?: { refetch: Read; refetchHeld: Read }) {
  // What is held shows before anything is painted.
  useLayoutEffect(() => {
    read().catch(() => {})
  }, [read])
  const { reloads } = usePostPublishedInRoomSubscription({ roomId })
  const { refetch = read, refetchHeld = read } = list ?? {}
  useListReloads({ reloads, onReturn: () => refetchHeld() }, () => refetch())
  return reloads
}
