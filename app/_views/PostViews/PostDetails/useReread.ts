import { delay } from 'es-toolkit/promise'
import { growingPause } from 'kits/http/growingPause'
import { useLatest } from 'kits/react-tools/useLatest'
import { useCallback, useEffect, useRef } from 'react'
import { noteNews } from '~/graphql/client/freshRecordLink'
import { afterChangesOf } from '~/graphql/hooks/posts/mutations/changePost'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'

interface ReadOfPost {
  postId: number
  refetch: () => Promise<unknown>
  /** Some servers refuse to show it then: nobody needs to read of that. */
  isDeleted: boolean
  /** No answer has come to the last read. */
  isUnanswered: boolean
}

/**
 * Has the open post read again, for whoever knows of a reason, and after a read without an answer until there is one. A page
 * that nobody sees waits until it is shown: a read tells the server that the post has been seen.
 */
export function useReread({ postId, refetch, isDeleted, isUnanswered }: ReadOfPost) {
  const isGone = useLatest(isDeleted)
  const isDue = useRef(false)
  /** Rejects without an answer, and where the page isn't seen. */
  const read = useCallback(async () => {
    isDue.current = document.hidden
    if (isGone.current) return
    if (isDue.current) throw new Error('Nobody sees the page')
    noteNews({ __typename: 'Post', id: postId }) // a read under way would be taken for this one
    await refetch()
  }, [postId, refetch, isGone])
  const reread = useCallback(() => read().catch(() => {}), [read])

  useEffect(() => {
    const rereadIfDue = () => void (isDue.current && reread())
    document.addEventListener('visibilitychange', rereadIfDue)
    return () => document.removeEventListener('visibilitychange', rereadIfDue)
  }, [reread])

  useEffect(() => {
    if (!isUnanswered) return
    const repetition = new AbortController()
    const { signal } = repetition
    delay(growingPause(0), { signal }) // the last read has only just failed
      .then(() => untilAnswered(() => afterChangesOf(postId, read), signal))
      .catch(() => {}) // a refusal shows as any other
    return () => repetition.abort()
  }, [postId, read, isUnanswered])
  return reread
}
