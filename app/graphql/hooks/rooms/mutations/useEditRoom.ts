import type { EditRoomInput } from '~/graphql/gql/generated'
import { EDIT_ROOM } from '~/graphql/gql/src/rooms/mutation/editRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

export function useEditRoom() {
  const { stringifyJSON } = useStringifyJSON()
  const [editRoom, state] = useChange((client, room: EditRoomInput) => {
    const input = { ...room, options: stringifyJSON(room.options), folders: stringifyJSON(room.folders) }
    return sendChange(client, EDIT_ROOM, { input })
  })
  return { editRoom, ...state }
}
