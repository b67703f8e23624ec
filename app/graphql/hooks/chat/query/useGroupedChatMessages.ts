import { useStore } from 'kits/react-tools/useStore'
import { useEffect, useLayoutEffect, useMemo, useState } from 'react'
import { onNewsBegin, onReconnect } from '~/graphql/client/websocket/transports'
import { groupMessages } from '../groupMessages'
import { useChatRoom } from '../useChatRoom'

/** The messages of a chat, as far back as they have been read. It is read anew whenever it is opened. */
export function useGroupedChatMessages({ roomId }: { roomId: number }) {
  const room = useChatRoom(roomId)
  const { messages, outbox, cursor, ...state } = useStore(room.store, (all) => all)

  // the first drawing still knows what was there at the last visit
  const [opened, setOpened] = useState<typeof room>()
  useLayoutEffect(() => {
    void room.open()
    setOpened(room)
  }, [room])
  const loading = state.loading || opened !== room
  useEffect(() => {
    const catchUp = () => void room.catchUp()
    document.addEventListener('resume', catchUp)
    const ignoreStart = onNewsBegin(catchUp)
    const ignoreReconnects = onReconnect(catchUp)
    return () => {
      document.removeEventListener('resume', catchUp)
      ignoreStart()
      ignoreReconnects()
    }
  }, [room])

  const shown = useMemo(() => {
    const known = [...messages, ...outbox.filter(({ unsent }) => !unsent)]
    const last = known.at(-1)
    return {
      data: groupMessages([...known, ...outbox.filter(({ unsent }) => unsent)]),
      /** Which message is the last, unsent ones aside: another one means that there is a new message. */
      lastMessage: last && (last.uuid ?? `${last.id}`),
    }
  }, [messages, outbox])

  return {
    ...state,
    ...shown,
    loading,
    hasMore: !!cursor?.hasMore,
    /** No older page has been read. */
    initialLoad: !loading && cursor?.page === 2,
    fetchMore: room.fetchMore,
    /** Reads the newest page, while all that is held stays. */
    refetch: room.catchUp,
  }
}
