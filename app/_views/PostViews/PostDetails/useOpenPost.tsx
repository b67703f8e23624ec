import { useApolloClient } from '@apollo/client/react'
import { useRouteParams } from 'kits/router/Switch'
import { useCallback, useEffect, useRef, useState } from 'react'
import { useLocation } from 'react-router'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { isReadRefused } from '~/graphql/client/failurePhrase'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { afterChangesOf } from '~/graphql/hooks/posts/mutations/changePost'
import { usePost, usePostPublishedSubscription } from '~/graphql/hooks/posts/postsHooksIndex'
import { useTellCurrent } from '~/graphql/hooks/posts/query/currentPosts'
import { noteDeletedPost } from '~/graphql/hooks/posts/query/useDeletedPosts'
import { isWithoutAnswer, useFailedReads } from './useFailedReads'
import { useReread } from './useReread'

/** The newest value that there was: it stays when there is none any more. */
function useLasting<Value>(value: Value | null | undefined) {
  const [lasting, keep] = useState(value)
  if (value && value !== lasting) keep(value)
  return value ?? lasting
}

/** The first value that there was. */
function useFirst<Value>(value: Value | undefined) {
  const [first, keep] = useState(value)
  if (first === undefined && value !== undefined) keep(value)
  return first ?? value
}

/**
 * What the server says of the post. A read without an answer counts as under way until the next one, which follows by itself
 * (`useReread`), has failed, too.
 */
function useRepeatedRead(postId: number) {
  // others may have changed it since it was read last
  const { error, isSettled, ...read } = usePost({ postId }, 'cache-and-network')
  const [known, note] = useState({ outcome: undefined as unknown, unanswered: 0 })
  const outcome = isSettled ? (error ?? 'answered') : known.outcome
  const isNew = outcome !== known.outcome
  const unanswered = isNew ? (isWithoutAnswer(error) ? known.unanswered + 1 : 0) : known.unanswered
  if (isNew) note({ outcome, unanswered })
  const isUnderWay = !isSettled || unanswered === 1
  return { ...read, error: isUnderWay ? undefined : error, isSettled: !isUnderWay, isUnanswered: unanswered > 0 }
}

/**
 * The post on the screen, kept up to date. What a list or an earlier visit knows of it shows at once, unless the server
 * refuses it now; then it is known no more. When it has come in full during this visit it stays, whatever becomes of later
 * reads: somebody may be writing below it.
 */
export function useOpenPost(postId: number) {
  const { data, loading, error, isMissing, isSettled, isUnanswered, refetch } = useRepeatedRead(postId)
  const whole = data && !('cached' in data) ? data : undefined
  const full = useLasting<SavedPost>(whole)
  useTellCurrent(postId, isSettled && !error && !!whole)
  const failure = useLasting(error) // until another try has succeeded
  const isRefusedNow = isMissing || isReadRefused(error)
  /** Removed, or not for this member. Without a line nobody knows. */
  const isRefused = useFirst(!isSettled || (error && !isRefusedNow) ? undefined : isRefusedNow) ?? false

  const client = useApolloClient()
  useEffect(() => {
    // once it is left: what somebody has written below it may stand there still
    if (isRefused) return () => void client.cache.evict({ id: 'ROOT_QUERY', fieldName: 'getPost', args: { postId } })
  }, [client, postId, isRefused])

  const [isToldDeleted, setToldDeleted] = useState(false)
  const isDeleted = isToldDeleted || !!data?.deleted
  useEffect(() => {
    // also after a read that was under way and still has it
    if (isToldDeleted || data?.deleted) noteDeletedPost(client.cache, postId)
  }, [client, isToldDeleted, data?.deleted, postId])

  const awaitAnswer = useFailedReads({
    ...{ error, isMissing, isSettled },
    isTold: !!full && !isRefused && !isDeleted,
  })
  const reread = useReread({ postId, refetch, isDeleted, isUnanswered })
  const refetchPost = useCallback(
    (isAsked = false) => {
      if (isAsked) awaitAnswer()
      return reread()
    },
    [reread, awaitAnswer],
  )
  usePostPublishedSubscription({
    postId,
    onPublished: (event) => (event.isDeleted ? setToldDeleted(true) : void afterChangesOf(postId, reread)),
  })
  useEffect(() => onReconnect(reread), [reread])
  // A notice may lead to the post that is open already. Only a read tells the server that it has been seen.
  const { key: visit, search: filters } = useLocation()
  const isInAddress = Number(useRouteParams().postId) === postId
  const lastVisit = useRef(visit)
  useEffect(() => {
    if (visit !== lastVisit.current && isInAddress && !filters) void refetchPost(true)
    lastVisit.current = visit
  }, [visit, isInAddress, filters, refetchPost])

  const known = useLasting(data as SavedPost | null | undefined)
  const post = full ?? known
  return {
    post,
    loading: !full && !failure,
    isCurrent: !loading,
    /** Why there is no full post. */
    error: full ? undefined : failure,
    refetchPost,
    isRefused,
  }
}
