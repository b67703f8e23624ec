import { useSnackbar } from 'kits/toasts/toastIndex'
import type { MouseEvent } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { RoomFolderEntry } from '~/_components/Room/Form/RoomFormState'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'
import { useDeleteFolder } from '~/graphql/hooks/rooms/roomsHooksIndex'

interface RemovedFolder extends Pick<RoomFieldContext, 'roomId' | 'dispatch'> {
  folder: RoomFolderEntry
}

/** Takes a folder out of the form. One that the server has is deleted there first, with its posts, if the member confirms. */
export function useRemoveFolder({ folder: { id }, roomId, dispatch }: RemovedFolder) {
  const { openModal } = useModal()
  const { enqueueSnackbar } = useSnackbar()
  const { deleteFolder } = useDeleteFolder()

  const takeOut = () =>
    dispatch({ type: 'updateFolders', update: (folders) => folders.filter((folder) => folder.id !== id) })
  const handleGone = () => {
    takeOut()
    enqueueSnackbar(<Translate id="folder_deleted" />)
  }
  return ({ currentTarget }: MouseEvent) => {
    if (typeof id !== 'number' || !roomId) {
      // the button goes: without a place near it, the keyboard would start again at the top of all
      currentTarget.closest<HTMLElement>('section[tabindex]')?.focus({ preventScroll: true })
      return takeOut()
    }
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id="warning" /> },
      {
        message: <Translate id="folder_in_use_warning_message" />,
        confirmAction: () => deleteFolder({ roomId, folderId: id, onGone: handleGone }),
      },
    )
  }
}
