import { useUpdateUserActivity } from '~/graphql/hooks/user/mutations/useUpdateUserActivity'
import { ModalTransition, ModalTypes, useModal } from './useModal'

/** Brings the member into a room's call, and tells the others. */
export function useOpenVideoCall() {
  const { openModal } = useModal()
  const { updateUserActivity } = useUpdateUserActivity()
  return (roomId: number) => {
    openModal(
      ModalTypes.zoomVideo,
      { noPadding: true, fullScreen: true, transition: ModalTransition.slide },
      { roomId },
    )
    updateUserActivity({ action: 'video_call', meta: { roomId } }).catch(() => {}) // the member is in the call anyway
  }
}
