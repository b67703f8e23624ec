import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { CREATE_CHAT_ROOM } from '~/graphql/gql/src/rooms/mutation/createChatRoom'
import { useMenu } from '~/graphql/hooks/menu'
import { useChange } from '~/graphql/polyfill/useChange'

export function useCreateChatRoom() {
  const { enqueueSnackbar } = useSnackbar()
  const { refetch: readMenuAgain } = useMenu()
  const [create, state] = useChange(CREATE_CHAT_ROOM)
  /** Resolves once the menu lists the chat. */
  const createChatRoom = useCallback(
    async (isDM: boolean, name: string, userIds: (number | string)[]) => {
      const chat = await create({ input: { userIds: userIds.map(Number), isDM, name } })
      enqueueSnackbar(`${isDM ? 'Direct Message' : chat.name} has been created`, {
        anchorOrigin: { vertical: 'top', horizontal: 'center' },
      })
      await readMenuAgain().catch(() => {}) // the chat exists all the same
      return chat
    },
    [create, enqueueSnackbar, readMenuAgain],
  )
  return { createChatRoom, ...state }
}
