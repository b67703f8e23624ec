/*
 * Creates a room from a form's input and then has the member's own data read again. The nested
 * parts of the input are turned into strings first, and `createOnce` gets the means to recognise
 * the new room among those of the menu.
 */
import type { CreateRoomInput } from '~/graphql/gql/generated'
import { CREATE_ROOM } from '~/graphql/gql/src/rooms/mutation/createRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { useKeptAsMade } from '~/graphql/polyfill/useKeptAsMade'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { readMeAgain } from '../readAgain'
import { readMenuRooms } from './readMenuRooms'

/** `createRoom` resolves with the new room, once the member has the rights of its owner. */
export function useCreateRoom() {
  const { stringifyJSON } = useStringifyJSON()
  const keepAsMade = useKeptAsMade()
  // The name alone tells whether a room of the menu is the one sent, so two rooms of the same name
  // look alike here.
  const createOnce = useCreateOnce(readMenuRooms, ({ name }, sent: CreateRoomInput) => name === sent.name)
  const [createRoom, state] = useChange(async (client, room: CreateRoomInput) => {
    const input = {
      ...room,
      options: stringifyJSON(room.options),
      owners: stringifyJSON(room.owners),
      members: stringifyJSON(room.members),
      folders: stringifyJSON(room.folders),
      selectedTemplate: stringifyJSON(room.selectedTemplate),
    }
    // The reading below waits for this, as the new rights exist only once the room does.
    const created = await createOnce(input, () => sendChange(client, CREATE_ROOM, { input }), keepAsMade)
    await readMeAgain(client)
    return created
  })
  return { createRoom, ...state }
}
