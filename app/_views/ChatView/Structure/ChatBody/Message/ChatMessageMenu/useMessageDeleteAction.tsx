import { isMobile } from 'kits/session-native/device'
import { flushSync } from 'react-dom'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useRoomContext } from '~/_views/ChatView/ChatContext'
import { useDeleteChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { footerInput } from '../footerInput'

/** Asks, then deletes a message with its text and all its files. */
export function useMessageDeleteAction({ messageId }: { messageId: number }) {
  const { roomId } = useRoomContext()
  const { openModal } = useModal()
  const { deleteChatMessage } = useDeleteChatMessage({ roomId, chatMessageId: messageId })
  const handleOnDelete = () => {
    const close = openModal(
      ModalTypes.confirmAction,
      {},
      {
        message: <Translate id="delete_chat_message_warning" />,
        confirmButtonText: <Translate id="delete_message" />,
        async confirmAction() {
          await deleteChatMessage()
          flushSync(close)
          // Its opener has gone. On phones the focus would open the keyboard.
          if (document.activeElement === document.body && !isMobile()) footerInput.current?.focus()
        },
      },
    )
  }
  return { handleOnDelete }
}
