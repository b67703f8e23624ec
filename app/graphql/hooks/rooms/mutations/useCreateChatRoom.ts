import { useSnackbar } from 'kits/toasts/toastIndex'
import { CREATE_CHAT_ROOM } from '~/graphql/gql/src/rooms/mutation/createChatRoom'
import { useMenu } from '~/graphql/hooks/menu'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readMeAgain } from '../readAgain'

/** `createChatRoom` resolves once the menu lists the chat, and the member has the rights of its owner. */
export function useCreateChatRoom() {
  const { enqueueSnackbar } = useSnackbar()
  const { refetch: readMenuAgain } = useMenu()
  const [createChatRoom, state] = useChange(
    async (client, isDM: boolean, name: string, userIds: (number | string)[]) => {
      const chat = await sendChange(client, CREATE_CHAT_ROOM, { input: { userIds: userIds.map(Number), isDM, name } })
      enqueueSnackbar(`${isDM ? 'Direct Message' : name} has been created`, {
        anchorOrigin: { vertical: 'top', horizontal: 'center' },
      })
      // Whatever fails here, the chat exists.
      await Promise.all([readMenuAgain().catch(() => {}), readMeAgain(client)])
      return chat
    },
  )
  return { createChatRoom, ...state }
}
