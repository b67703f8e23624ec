import { useCallback } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'
import { useSendChatAttachment } from '~/graphql/hooks/chat/chatHooksIndex'

/** Opens the dialog that sends files to a chat, with these in it. */
export function useAttachFiles(roomId: number) {
  const { openModal } = useModal()
  const title = useTranslate({ id: 'add_attachment', defaultText: 'Add attachment' })
  return useCallback(
    (files?: readonly File[]) => {
      const useUploadAttachmentHook = useSendChatAttachment.bind(null, { roomId })
      openModal(ModalTypes.attachFile, { title }, { roomId, files, useUploadAttachmentHook })
    },
    [openModal, roomId, title],
  )
}
