import { useStore } from 'kits/react-tools/useStore'
import { useEffect, useLayoutEffect, useMemo } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { groupMessages } from '../groupMessages'
import { useChatRoom } from '../useChatRoom'

/** The messages of a chat, as far back as they have been read. It is read anew whenever it is opened. */
export function useGroupedChatMessages({ roomId }: { roomId: number }) {
  const room = useChatRoom(roomId)
  const { messages, outbox, cursor, ...state } = useStore(room.store, (all) => all)

  // before the first drawing is seen: that would show what was there at the last visit
  useLayoutEffect(() => void room.open(), [room])
  useEffect(() => {
    const catchUp = () => void room.catchUp()
    document.addEventListener('resume', catchUp)
    const ignoreReconnects = onReconnect(catchUp)
    return () => {
      document.removeEventListener('resume', catchUp)
      ignoreReconnects()
    }
  }, [room])

  const shown = useMemo(() => {
    const known = [...messages, ...outbox.filter(({ unsent }) => !unsent)]
    return {
      data: groupMessages([...known, ...outbox.filter(({ unsent }) => unsent)]),
      /** Which message is the last, unsent ones aside: another one means that there is a new message. */
      lastMessage: known.at(-1)?.uuid ?? undefined,
    }
  }, [messages, outbox])

  return {
    ...state,
    ...shown,
    hasMore: !!cursor?.hasMore,
    /** No older page has been read. */
    initialLoad: !state.loading && cursor?.page === 2,
    fetchMore: room.fetchMore,
  }
}
