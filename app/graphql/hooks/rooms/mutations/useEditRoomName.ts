import { EDIT_ROOM_NAME } from '~/graphql/gql/src/rooms/mutation/editRoomName'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useEditRoomName({ roomId }: { roomId: number | string }) {
  const [editRoomName, state] = useChange((client, name: string) =>
    sendChange(client, EDIT_ROOM_NAME, { input: { roomId: Number(roomId), name } }),
  )
  return { editRoomName, ...state }
}
