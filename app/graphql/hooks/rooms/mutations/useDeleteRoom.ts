import { DELETE_ROOM } from '~/graphql/gql/src/rooms/mutation/deleteRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { removeRoom } from '../cacheUpdates/removeRoom'
import { giveUpRoom } from '../giveUpRoom'

/** `deleteRoom` resolves to whether the room is deleted: the server may also answer that it is not. */
export function useDeleteRoom({ roomId }: { roomId: number | string }) {
  const [deleteRoom, state] = useChange(async (client) => {
    const id = Number(roomId)
    const isDeleted = await giveUpRoom(client, {
      roomId: id,
      change: 'deletion',
      send: async () => !!(await sendChange(client, DELETE_ROOM, { roomId: id })).deleted,
      isDone: (room) => !room,
    })
    if (isDeleted) removeRoom({ cache: client.cache, roomId: id, isDeleted })
    return isDeleted
  })
  return { deleteRoom, ...state }
}
