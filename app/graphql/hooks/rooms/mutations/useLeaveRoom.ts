import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { LEAVE_ROOM } from '~/graphql/gql/src/rooms/mutation/leaveRoom'
import { useChange } from '~/graphql/polyfill/useChange'
import { changeRoom } from '../cacheUpdates/changeRoom'
import { removeRoom } from '../cacheUpdates/removeRoom'
import { readMeAgain, readRoomAgain } from '../readAgain'

export function useLeaveRoom({ roomId }: { roomId: number | string }) {
  const client = useApolloClient()
  const [leave, state] = useChange(LEAVE_ROOM)
  const leaveRoom = useCallback(async () => {
    const id = Number(roomId)
    await leave({ roomId: id })
    changeRoom(client.cache, id, { isMember: () => false })
    removeRoom({ cache: client.cache, roomId: id, isDeleted: false })
    // Nobody waits for these: who has left a room goes elsewhere.
    void readRoomAgain(client, id)
    void readMeAgain(client)
  }, [client, leave, roomId])
  return { leaveRoom, ...state }
}
