import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { DELETE_ROOM } from '~/graphql/gql/src/rooms/mutation/deleteRoom'
import { useChange } from '~/graphql/polyfill/useChange'
import { removeRoom } from '../cacheUpdates/removeRoom'

export function useDeleteRoom({ roomId }: { roomId: number | string }) {
  const { cache } = useApolloClient()
  const [remove, state] = useChange(DELETE_ROOM)
  /** Resolves to whether the room is deleted: the server may also answer that it is not. */
  const deleteRoom = useCallback(async () => {
    const id = Number(roomId)
    const { deleted } = await remove({ roomId: id })
    if (deleted) removeRoom({ cache, roomId: id, isDeleted: true })
    return !!deleted
  }, [cache, remove, roomId])
  return { deleteRoom, ...state }
}
