import { debounce } from 'es-toolkit/function'
import { useLatest } from 'kits/react-tools/useLatest'
import { useCallback, useEffect, useRef, useState } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { usePostListRefetchContext } from './PostListRefetchContext'

interface ReloadReasons {
  /** Changes with each event that the list is about. */
  reloads?: number | string
  /** Of a list of posts: where the refetch flags know it. */
  listKey?: string
  /** Reads in place of `onStale` what may have been missed while news didn't come. */
  onReturn?: () => unknown
}

/** One change reaches a list in several ways: by its author's own client, by the news, by the unread count. In ms. */
const MOMENT = 300

/** A list that can't be read anew tells of that itself, or stays as it is. */
const leaveFailure = (reload: unknown) => void Promise.resolve(reload).catch(() => {})

/**
 * Tells that a list has changed while it is shown; `isSoft` when only its unread count did. What comes within a moment is
 * told once, after the last of it. A list that is shown anew asks the server by itself. Returns what those call who know
 * of a change in another way.
 */
export function useListReloads(
  { reloads = 0, listKey = '', onReturn }: ReloadReasons,
  onStale: (isSoft: boolean) => unknown,
) {
  const status = usePostListRefetchContext()?.getPostListRefetchStatus({ key: listKey })
  const latest = useLatest(onStale)

  const areAllSoft = useRef(true)
  const [tellSoon] = useState(() =>
    debounce(() => {
      const isSoft = areAllSoft.current
      areAllSoft.current = true
      leaveFailure(latest.current(isSoft))
    }, MOMENT),
  )
  useEffect(() => tellSoon.cancel, [tellSoon])
  const tell = useCallback(
    (isSoft = false) => {
      areAllSoft.current &&= isSoft
      tellSoon()
    },
    [tellSoon],
  )

  const seen = useRef({ reloads, status })
  useEffect(() => {
    const before = seen.current
    seen.current = { reloads, status }
    const isFlagged = status !== before.status && !!status?.shouldRefetch
    if (reloads !== before.reloads || (isFlagged && !status.softRefetch)) tell()
    else if (isFlagged) tell(true)
  }, [reloads, status, tell])

  // What was told during the gap never came.
  const returned = useLatest(onReturn)
  useEffect(() => onReconnect(() => leaveFailure((returned.current ?? tell)())), [returned, tell])

  return tell
}
