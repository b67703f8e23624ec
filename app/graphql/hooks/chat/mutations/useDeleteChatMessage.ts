/*
 * Deletes one message through `deleteOnce`, which is given the request, a way to look the message
 * up in the room, and the step that marks it as deleted there.
 */
import { PhraseError } from '~/_translate/PhraseError'
import { DELETE_CHAT_MESSAGE } from '~/graphql/gql/src/chat/mutation/deleteChatMessage'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useChatRoom } from '../useChatRoom'

interface MessageArguments {
  roomId: number
  chatMessageId: number
}

/** Deletes a message with its files. */
export function useDeleteChatMessage({ roomId, chatMessageId }: MessageArguments) {
  const room = useChatRoom(roomId)
  const [deleteChatMessage, state] = useChange((client) =>
    deleteOnce(client, `message ${chatMessageId}`, {
      async send() {
        const message = await sendChange(client, DELETE_CHAT_MESSAGE, { chatMessageId })
        // An answer can come without the deletion having happened; throwing makes that a failure
        // like a lost request.
        if (!message.deleted) throw new PhraseError('message_not_deleted', 'The server has kept this message')
      },
      find: () => room.findMessage(chatMessageId),
      // Only a mark is passed on, under the message's `id`.
      onGone: () => room.updateMessage({ id: chatMessageId, deleted: true }),
    }),
  )
  return { deleteChatMessage, ...state }
}
