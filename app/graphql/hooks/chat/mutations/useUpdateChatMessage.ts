import { UPDATE_CHAT_MESSAGE } from '~/graphql/gql/src/chat/mutation/updateChatMessage'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useChatRoom } from '../useChatRoom'

interface MessageArguments {
  roomId: number
  chatMessageId: number
}

export function useUpdateChatMessage({ roomId, chatMessageId }: MessageArguments) {
  const room = useChatRoom(roomId)
  const [updateChatMessage, state] = useChange(async (client, { content }: { content: string }) =>
    room.edit(chatMessageId, content, () =>
      sendChange(client, UPDATE_CHAT_MESSAGE, { input: { chatMessageId, content } }),
    ),
  )
  return { updateChatMessage, ...state }
}
