import { useStore } from 'kits/react-tools/useStore'
import { useEffect, useLayoutEffect, useMemo, useState } from 'react'
import { isRefusal } from '~/graphql/client/failurePhrase'
import { onNewsBegin, onReconnect } from '~/graphql/client/websocket/transports'
import { groupMessages } from '../groupMessages'
import { inOrder } from '../messages'
import { useChatRoom } from '../useChatRoom'

/**
 * The messages of a chat, as far back as they have been read. It is read anew whenever it is opened; until then there are
 * only those that have been written since.
 */
export function useGroupedChatMessages({ roomId }: { roomId: number }) {
  const room = useChatRoom(roomId)
  const { messages, outbox, cursor, ...state } = useStore(room.store, (all) => all)

  /** The last message of the visit before, or 0. The first drawing doesn't know it yet. */
  const [lastSeen, setLastSeen] = useState<number>()
  useLayoutEffect(() => {
    setLastSeen(room.store.get().messages.at(-1)?.id ?? 0)
    void room.open()
  }, [room])
  const loading = state.loading || lastSeen === undefined
  useEffect(() => {
    const visit = new AbortController()
    const catchUp = () => void room.catchUp(visit.signal)
    document.addEventListener('resume', catchUp)
    const ignoreStart = onNewsBegin(() => {
      if (!isRefusal(room.store.get().error)) catchUp() // what was refused a moment ago would be refused again
    })
    const ignoreReconnects = onReconnect(catchUp)
    return () => {
      visit.abort()
      document.removeEventListener('resume', catchUp)
      ignoreStart()
      ignoreReconnects()
    }
  }, [room])

  const shown = useMemo(() => {
    const seen = lastSeen === undefined ? messages.length : messages.findIndex(({ id }) => id === lastSeen) + 1
    const told = loading ? messages.slice(seen) : messages
    const waiting = outbox.filter(({ unsent }) => !unsent)
    const last = waiting.at(-1) ?? told.at(-1)
    return {
      data: groupMessages([...inOrder(told), ...waiting, ...outbox.filter(({ unsent }) => unsent)]),
      /** Which message has come last, unsent ones aside: another one means that there is a new message. */
      lastMessage: last && (last.uuid ?? `${last.id}`),
    }
  }, [messages, outbox, loading, lastSeen])

  return {
    ...state,
    ...shown,
    /** Those that the server has, as they have come. */
    messages,
    loading,
    /** A page has come: what is held is the chat, and not only what has been written since. */
    isRead: cursor !== undefined,
    hasMore: !!cursor?.hasMore,
    /** No older page has been read. */
    initialLoad: !loading && cursor?.page === 2,
    fetchMore: room.fetchMore,
    /** Reads the newest page, while all that is held stays. */
    refetch: () => room.catchUp(),
  }
}
