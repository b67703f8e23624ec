import { JOIN_ROOM } from '~/graphql/gql/src/rooms/mutation/joinRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeRoom } from '../cacheUpdates/changeRoom'
import { readMeAgain, readRoomAgain } from '../readAgain'
import { changeShownRoom } from './changeShownRoom'

/**
 * The room shows as joined at once. `joinRoom` resolves when it offers what its members can do, too: with true, unless the
 * member has signed out meanwhile.
 */
export function useJoinRoom({ roomId }: { roomId: number | string }) {
  const [joinRoom, state] = useChange(async (client) => {
    const id = Number(roomId)
    const isJoined = await changeShownRoom(client, id, {
      show: (cache) => changeRoom(cache, id, { isMember: () => true }),
      send: () => sendChange(client, JOIN_ROOM, { roomId: id }),
      isDone: (room) => !!room.isMember,
    })
    if (!isJoined) return false
    void readMeAgain(client)
    await readRoomAgain(client, id)
    return true
  })
  return { joinRoom, ...state }
}
