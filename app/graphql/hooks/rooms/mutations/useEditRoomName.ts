import { useCallback } from 'react'
import { EDIT_ROOM_NAME } from '~/graphql/gql/src/rooms/mutation/editRoomName'
import { useChange } from '~/graphql/polyfill/useChange'

export function useEditRoomName({ roomId }: { roomId: number | string }) {
  const [edit, state] = useChange(EDIT_ROOM_NAME)
  const editRoomName = useCallback((name: string) => edit({ input: { roomId: Number(roomId), name } }), [edit, roomId])
  return { editRoomName, ...state }
}
