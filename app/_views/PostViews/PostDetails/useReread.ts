import { useLatest } from 'kits/react-tools/useLatest'
import { useCallback, useEffect, useState } from 'react'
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
  const latest = useLatest({ isDeleted })
  const [isDue, setDue] = useState(false)
  const reread = useCallback(async () => {
    if (latest.current.isDeleted) return
    if (document.hidden) return setDue(true)
    noteNews({ __typename: 'Post', id: postId }) // a read under way would be taken for this one
    await refetch().catch(() => {})
  }, [postId, refetch, latest])

  useEffect(() => {
    if (!isDue) return
    const readIfSeen = () => {
      if (document.hidden) return
      setDue(false)
      void reread()
    }
    readIfSeen()
    document.addEventListener('visibilitychange', readIfSeen)
    return () => document.removeEventListener('visibilitychange', readIfSeen)
  }, [isDue, reread])
  return reread
}
