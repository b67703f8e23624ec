/*
 * Saves a new text for one message: `send` asks the server, and `isSaved` finds out from the
 * message itself whether the text is there already. Either way the room takes the edit.
 */
import { UPDATE_CHAT_MESSAGE } from '~/graphql/gql/src/chat/mutation/updateChatMessage'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { isSameMessage } from '../messageText'
import { useChatRoom } from '../useChatRoom'

interface MessageArguments {
  roomId: number
  chatMessageId: number
}

export function useUpdateChatMessage({ roomId, chatMessageId }: MessageArguments) {
  const room = useChatRoom(roomId)
  const [updateChatMessage, state] = useChange((client, { content }: { content: string }) => {
    const send = async () =>
      room.takeEdit(content, await sendChange(client, UPDATE_CHAT_MESSAGE, { input: { chatMessageId, content } }))
    const isSaved = async () => {
      const message = await room.findMessage(chatMessageId)
      // A message that isn't found proves nothing, so the edit doesn't count as saved. Otherwise
      // texts are compared as readers see them: "a" and "<p>a</p>" are the same.
      if (!message) return false
      // nobody can change a deleted one any more
      if (!message.deleted && !isSameMessage(message.content ?? '', content)) return false
      room.takeEdit(content, message)
      return true
    }
    // The key holds the text too, so two different edits of one message aren't taken for one.
    return room.edit(chatMessageId, () => changeOnce(client, `message ${chatMessageId} as ${content}`, send, isSaved))
  })
  return { updateChatMessage, ...state }
}
