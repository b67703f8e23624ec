/*
 * Sends the edited room with its options and folders as strings, and resolves with the server's
 * answer.
 */
import type { EditRoomInput } from '~/graphql/gql/generated'
import { EDIT_ROOM } from '~/graphql/gql/src/rooms/mutation/editRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { readMeAgain } from '../readAgain'

export function useEditRoom() {
  const { stringifyJSON } = useStringifyJSON()
  const [editRoom, state] = useChange(async (client, room: EditRoomInput) => {
    const input = { ...room, options: stringifyJSON(room.options), folders: stringifyJSON(room.folders) }
    const edited = await sendChange(client, EDIT_ROOM, { input })
    // Only this part of an edit has the member's own data read again. Nobody waits for it, so the
    // edit resolves without it.
    if (room.hidePostsFromHomefeedChange) void readMeAgain(client)
    return edited
  })
  return { editRoom, ...state }
}
