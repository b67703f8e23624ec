import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { JOIN_ROOM } from '~/graphql/gql/src/rooms/mutation/joinRoom'
import { useChange } from '~/graphql/polyfill/useChange'
import { changeRoom } from '../cacheUpdates/changeRoom'
import { readMeAgain, readRoomAgain } from '../readAgain'

/** Shows the room as joined at once. The server may refuse: then the promise fails, and the caller tells the member. */
export function useJoinRoom({ roomId }: { roomId: number | string }) {
  const client = useApolloClient()
  const [join, state] = useChange(JOIN_ROOM)
  /** Resolves once the room offers what its members can do. */
  const joinRoom = useCallback(async () => {
    const id = Number(roomId)
    await join({ roomId: id }, (cache) => changeRoom(cache, id, { isMember: () => true }))
    void readMeAgain(client)
    await readRoomAgain(client, id)
  }, [client, join, roomId])
  return { joinRoom, ...state }
}
