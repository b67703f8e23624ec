import { useCallback } from 'react'
import { RESET_ROOM_BANNER } from '~/graphql/gql/src/rooms/mutation/resetRoomBanner'
import { useChange } from '~/graphql/polyfill/useChange'

export function useResetRoomBanner({ roomId }: { roomId: number | string }) {
  const [reset, state] = useChange(RESET_ROOM_BANNER)
  const resetRoomBanner = useCallback(() => reset({ roomId: Number(roomId) }), [reset, roomId])
  return { resetRoomBanner, ...state }
}
