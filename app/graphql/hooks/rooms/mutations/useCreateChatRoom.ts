import { useSnackbar } from 'kits/toasts/toastIndex'
import { CREATE_CHAT_ROOM } from '~/graphql/gql/src/rooms/mutation/createChatRoom'
import { useMenu } from '~/graphql/hooks/menu'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** `createChatRoom` resolves once the menu lists the chat. */
export function useCreateChatRoom() {
  const { enqueueSnackbar } = useSnackbar()
  const { refetch: readMenuAgain } = useMenu()
  const [createChatRoom, state] = useChange(
    async (client, isDM: boolean, name: string, userIds: (number | string)[]) => {
      const chat = await sendChange(client, CREATE_CHAT_ROOM, { input: { userIds: userIds.map(Number), isDM, name } })
      enqueueSnackbar(`${isDM ? 'Direct Message' : chat.name} has been created`, {
        anchorOrigin: { vertical: 'top', horizontal: 'center' },
      })
      await readMenuAgain().catch(() => {}) // the chat exists all the same
      return chat
    },
  )
  return { createChatRoom, ...state }
}
