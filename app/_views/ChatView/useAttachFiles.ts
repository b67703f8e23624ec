/*
 * Gives a callback that opens the attachment dialog for one chat, unless that chat is closed.
 */
import { useCallback } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'
import { useSendChatAttachment } from '~/graphql/hooks/chat/chatHooksIndex'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'

/** Opens the dialog that sends files to a chat, with these in it. */
export function useAttachFiles(roomId: number) {
  const { openModal } = useModal()
  const { store } = useChatRoom(roomId)
  const title = useTranslate({ id: 'add_attachment', defaultText: 'Add attachment' })
  return useCallback(
    (files?: readonly File[]) => {
      // Read at the call and not subscribed to, so the callback keeps its identity when the chat
      // closes and still refuses.
      if (store.get().isClosed) return
      // Binding fixes the room, so the dialog can call the hook without it.
      const useUploadAttachmentHook = useSendChatAttachment.bind(null, { roomId })
      openModal(ModalTypes.attachFile, { title }, { roomId, files, useUploadAttachmentHook })
    },
    [openModal, roomId, store, title],
  )
}
