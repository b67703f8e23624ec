import { PhraseError } from '~/_translate/PhraseError'
import { DELETE_CHAT_MESSAGE } from '~/graphql/gql/src/chat/mutation/deleteChatMessage'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useChatRoom } from '../useChatRoom'

interface MessageArguments {
  roomId: number
  chatMessageId: number
}

/** Deletes a message with its files. */
export function useDeleteChatMessage({ roomId, chatMessageId }: MessageArguments) {
  const room = useChatRoom(roomId)
  const [deleteChatMessage, state] = useChange((client) => {
    const send = async () => {
      const message = await sendChange(client, DELETE_CHAT_MESSAGE, { chatMessageId })
      if (!message.deleted) throw new PhraseError('message_not_deleted', 'The server has kept this message')
      room.updateMessage(message)
    }
    const isGone = async () => {
      const message = await room.findMessage(chatMessageId)
      if (message && !message.deleted) return false
      room.updateMessage({ id: chatMessageId, deleted: true })
      return true
    }
    return changeOnce(client, `deletion of message ${chatMessageId}`, send, isGone)
  })
  return { deleteChatMessage, ...state }
}
