/*
 * Asks the server to reset a room's banner and resolves with its answer; no cache update is passed
 * along.
 */
import { RESET_ROOM_BANNER } from '~/graphql/gql/src/rooms/mutation/resetRoomBanner'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useResetRoomBanner({ roomId }: { roomId: number | string }) {
  const [resetRoomBanner, state] = useChange((client) =>
    sendChange(client, RESET_ROOM_BANNER, { roomId: Number(roomId) }),
  )
  return { resetRoomBanner, ...state }
}
