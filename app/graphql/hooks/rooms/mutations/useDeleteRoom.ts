/*
 * Deletes a room by way of `giveUpRoom`, which tracks the attempt and calls `onDone` once the room
 * is known to be gone. The cache and the member's own data follow only then.
 */
import { PhraseError } from '~/_translate/PhraseError'
import { DELETE_ROOM } from '~/graphql/gql/src/rooms/mutation/deleteRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { removeRoom } from '../cacheUpdates/removeRoom'
import { giveUpRoom, type RoomToGiveUp } from '../giveUpRoom'
import { readMeAgain } from '../readAgain'

export function useDeleteRoom({ roomId, leaveScreen }: RoomToGiveUp) {
  const [deleteRoom, state] = useChange((client) => {
    const id = Number(roomId)
    return giveUpRoom(client, {
      roomId: id,
      change: 'deletion',
      async send() {
        // An answer may come without the room being deleted. It has to reject here, as
        // `giveUpRoom` goes on to finish when nothing fails.
        if ((await sendChange(client, DELETE_ROOM, { roomId: id })).deleted) return
        throw new PhraseError(
          'delete_room_refused',
          'The room has not been deleted. Please try again, or ask an administrator.',
        )
      },
      isDone: (room) => !room,
      onDone() {
        removeRoom({ cache: client.cache, roomId: id, isDeleted: true })
        void readMeAgain(client)
        // False without `leaveScreen`, and `giveUpRoom` then drops its mark instead of keeping the
        // room as 'left'.
        return !!leaveScreen?.()
      },
    })
  })
  return { deleteRoom, ...state }
}
