import { JOIN_ROOM } from '~/graphql/gql/src/rooms/mutation/joinRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeRoom } from '../cacheUpdates/changeRoom'
import { readMeAgain, readRoomAgain } from '../readAgain'

/** The room shows as joined at once. `joinRoom` resolves when it offers what its members can do, too. */
export function useJoinRoom({ roomId }: { roomId: number | string }) {
  const [joinRoom, state] = useChange(async (client) => {
    const id = Number(roomId)
    await sendChange(client, JOIN_ROOM, { roomId: id }, (cache) => changeRoom(cache, id, { isMember: () => true }))
    void readMeAgain(client)
    await readRoomAgain(client, id)
  })
  return { joinRoom, ...state }
}
