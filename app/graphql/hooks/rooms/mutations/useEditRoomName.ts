/*
 * Renames a room through `changeOnce`, which can ask `isRenamed` what the server has when the
 * answer doesn't tell.
 */
import { EDIT_ROOM_NAME } from '~/graphql/gql/src/rooms/mutation/editRoomName'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useEditRoomName({ roomId: id }: { roomId: number | string }) {
  const roomId = Number(id)
  const [editRoomName, state] = useChange((client, name: string) => {
    const isRenamed = async () => {
      const { data } = await readAnew(client, { query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId } })
      // Spaces at the ends don't count: ' Team ' matches 'Team'. A missing room reads as an empty
      // name.
      return (data?.getRoom?.name ?? '').trim() === name.trim()
    }
    const send = () => sendChange(client, EDIT_ROOM_NAME, { input: { roomId, name } })
    // The new name is part of the key, so renaming to another name is a change of its own.
    return changeOnce(client, `room ${roomId} as ${name}`, send, isRenamed)
  })
  return { editRoomName, ...state }
}
