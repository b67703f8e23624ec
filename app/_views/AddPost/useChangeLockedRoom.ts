import { useCallback } from 'react'
import type {
  ChangeLockedRoomModalBodyProps,
  RoomChange,
} from '~/_components/Modals/modalBodies/ChangeLockedRoomModalBody'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useInFlightAttachments } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import { useDeleteDraft } from '~/_components/Post/PostContext/useDeleteDraft'

/** Opens the dialog that moves a post which exists already to another room. */
export function useChangeLockedRoom() {
  const post = usePostContextStore()
  const deleteDraft = useDeleteDraft(post)
  const removeAllPendingFileItems = useInFlightAttachments((uploads) => uploads.removeAllPendingFileItems)
  const { openModal } = useModal()

  const open = useCallback(
    (isPrivate: boolean) => {
      const { state, saved, mode, dispatch } = post.get()
      const onRoomChange = ({ roomId, folderId, shouldReset }: RoomChange) => {
        const move = () => dispatch({ type: ActionTypes.setRoomAndFolderIds, roomId, folderId })
        if (!shouldReset) return move()
        return deleteDraft(() => {
          // a private post brings along all that was written
          if (!isPrivate) {
            removeAllPendingFileItems()
            dispatch({ type: ActionTypes.resetPostState })
          }
          move()
        })
      }
      const body: Omit<ChangeLockedRoomModalBodyProps, 'closeModal'> = {
        state,
        saved,
        mode,
        isPrivate,
        onRoomChange,
        onDiscardCallback: () => deleteDraft(),
      }
      const frame = isPrivate ? { noPadding: true, hideCloseButton: true, permanent: true } : { noPadding: true }
      openModal(ModalTypes.changeLockedRoom, frame, body)
    },
    [post, deleteDraft, removeAllPendingFileItems, openModal],
  )
  return {
    changeLockedRoom: useCallback(() => open(false), [open]),
    /** For a private post that has just become one for a room: there is no way back but to discard it. */
    changePrivateLockedRoom: useCallback(() => open(true), [open]),
  }
}
