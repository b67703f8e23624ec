import { useSnackbar } from 'kits/toasts/toastIndex'
import type { CreateChatRoomInput } from '~/graphql/gql/generated'
import { CREATE_CHAT_ROOM } from '~/graphql/gql/src/rooms/mutation/createChatRoom'
import { useMenu } from '~/graphql/hooks/menu'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { useKeptAsMade } from '~/graphql/polyfill/useKeptAsMade'
import { readMeAgain } from '../readAgain'
import { type MenuRoom, readMenuRooms } from './readMenuRooms'

/** A conversation with one other member bears their name. */
const isMade = ({ name, partnerId }: MenuRoom, sent: CreateChatRoomInput) =>
  sent.isDM ? partnerId === sent.userIds[0] : name === sent.name

/** `createChatRoom` resolves once the menu lists the chat, and the member has the rights of its owner. */
export function useCreateChatRoom() {
  const { enqueueSnackbar } = useSnackbar()
  const { refetch: readMenuAgain } = useMenu()
  const keepAsMade = useKeptAsMade()
  const createOnce = useCreateOnce(readMenuRooms, isMade)
  const [createChatRoom, state] = useChange(
    async (client, isDM: boolean, name: string, userIds: (number | string)[]) => {
      const input = { userIds: userIds.map(Number), isDM, name }
      const chat = await createOnce(input, () => sendChange(client, CREATE_CHAT_ROOM, { input }), keepAsMade)
      enqueueSnackbar(`${isDM ? 'Direct Message' : (chat.name ?? name)} has been created`, {
        anchorOrigin: { vertical: 'top', horizontal: 'center' },
      })
      // Whatever fails here, the chat exists.
      await Promise.all([readMenuAgain().catch(() => {}), readMeAgain(client)])
      return chat
    },
  )
  return { createChatRoom, ...state }
}
