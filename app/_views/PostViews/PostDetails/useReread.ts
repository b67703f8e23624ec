import { useLatest } from 'kits/react-tools/useLatest'
import { useCallback, useEffect, useRef } from 'react'
import { noteNews } from '~/graphql/client/freshRecordLink'

interface ReadOfPost {
  postId: number
  refetch: () => Promise<unknown>
  /** Some servers refuse to show it then: nobody needs to read of that. */
  isDeleted: boolean
}

/**
 * Has the open post read again, for whoever knows of a reason. A page that nobody sees waits until it is shown: a read tells
 * the server that the post has been seen.
 */
export function useReread({ postId, refetch, isDeleted }: ReadOfPost) {
  const isGone = useLatest(isDeleted)
  const isDue = useRef(false)
  const reread = useCallback(async () => {
    isDue.current = document.hidden
    if (isDue.current || isGone.current) return
    noteNews({ __typename: 'Post', id: postId }) // a read under way would be taken for this one
    await refetch().catch(() => {})
  }, [postId, refetch, isGone])

  useEffect(() => {
    const rereadIfDue = () => void (isDue.current && reread())
    document.addEventListener('visibilitychange', rereadIfDue)
    return () => document.removeEventListener('visibilitychange', rereadIfDue)
  }, [reread])
  return reread
}
