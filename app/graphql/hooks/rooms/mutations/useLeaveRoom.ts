/*
 * Takes the member out of a room by way of `giveUpRoom`. Once that is known to have worked, the
 * cache is changed first, then the server is asked again, and last the screen may lead home.
 */
import { LEAVE_ROOM } from '~/graphql/gql/src/rooms/mutation/leaveRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeRoom } from '../cacheUpdates/changeRoom'
import { removeRoom } from '../cacheUpdates/removeRoom'
import { giveUpRoom, type RoomToGiveUp } from '../giveUpRoom'
import { readLeftRoomAgain, readMeAgain } from '../readAgain'

export function useLeaveRoom({ roomId, leaveScreen }: RoomToGiveUp) {
  const [leaveRoom, state] = useChange((client) => {
    const id = Number(roomId)
    return giveUpRoom(client, {
      roomId: id,
      change: 'leaving',
      send: () => sendChange(client, LEAVE_ROOM, { roomId: id }),
      // Only a plain false counts as having left. An `isMember` that is null or absent leaves it
      // open, while a room that can't be read any more counts as left.
      isDone: (room) => !room || room.isMember === false,
      onDone() {
        changeRoom(client.cache, id, { isMember: () => false })
        removeRoom({ cache: client.cache, roomId: id, isDeleted: false })
        // Nobody waits for these: who has left a room goes elsewhere.
        readLeftRoomAgain(client, id)
        void readMeAgain(client)
        return !!leaveScreen?.()
      },
    })
  })
  return { leaveRoom, ...state }
}
