import { useEffect, useEffectEvent, useRef } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { usePostListRefetchContext } from './PostListRefetchContext'

interface ReloadReasons {
  /** Changes with each event that the list is about. */
  reloads?: number
  /** Of a list of posts: where the refetch flags know it. */
  listKey?: string
}

/**
 * Tells that a list has changed while it is shown; `isSoft` when only its unread count did. A list that is shown anew
 * asks the server by itself.
 */
export function useListReloads({ reloads = 0, listKey = '' }: ReloadReasons, onStale: (isSoft: boolean) => void) {
  const status = usePostListRefetchContext()?.getPostListRefetchStatus({ key: listKey })
  const tell = useEffectEvent(onStale)

  const seen = useRef({ reloads, status })
  useEffect(() => {
    const before = seen.current
    seen.current = { reloads, status }
    const isFlagged = status !== before.status && !!status?.shouldRefetch
    if (reloads !== before.reloads || (isFlagged && !status.softRefetch)) tell(false)
    else if (isFlagged) tell(true)
  }, [reloads, status])

  // What was told during the gap never came.
  useEffect(() => onReconnect(() => tell(false)), [])
}
