import { DELETE_ROOM } from '~/graphql/gql/src/rooms/mutation/deleteRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { removeRoom } from '../cacheUpdates/removeRoom'

/** `deleteRoom` resolves to whether the room is deleted: the server may also answer that it is not. */
export function useDeleteRoom({ roomId }: { roomId: number | string }) {
  const [deleteRoom, state] = useChange(async (client) => {
    const id = Number(roomId)
    const { deleted } = await sendChange(client, DELETE_ROOM, { roomId: id })
    if (deleted) removeRoom({ cache: client.cache, roomId: id, isDeleted: true })
    return !!deleted
  })
  return { deleteRoom, ...state }
}
