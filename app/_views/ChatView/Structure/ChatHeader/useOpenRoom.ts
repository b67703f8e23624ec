import { useCallback, useEffect, useState } from 'react'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'
import { useRefusedChatMessages } from '~/graphql/hooks/chat/chatHooksIndex'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useRoomNews } from '~/graphql/hooks/rooms/useRoomNews'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** In place of an error, where the server answers without one. */
export const NO_ROOM = 'no room'

/**
 * The room of the open chat. What is held of it shows at once and stays; the server is asked at each entry, after a refused
 * message, and when there is news of rooms.
 */
export function useOpenRoom(roomId: number) {
  const { data: room } = useRoom({ roomId, fetchPolicy: 'cache-only' })
  const [getRoom] = useLazyQuery(GET_ROOM, { fetchPolicy: 'network-only' })
  const refusals = useRefusedChatMessages({ roomId })
  /** Of the last read. */
  const [last, setLast] = useState<{ roomId: number; failure?: unknown }>()
  const failure = last?.roomId === roomId ? last.failure : undefined

  const readRoom = useCallback(
    () =>
      void getRoom({ variables: { roomId } }).then(
        (answer) => setLast({ roomId, failure: answer.getRoom ? undefined : NO_ROOM }),
        (failure) => setLast({ roomId, failure }),
      ),
    [getRoom, roomId],
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: a refusal may mean that the room is gone
  useEffect(readRoom, [readRoom, refusals])
  const isGivenUp = useRoomNews(roomId, readRoom)
  return { room, failure: isGivenUp ? undefined : failure, readRoom }
}
