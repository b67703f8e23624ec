import { useCallback } from 'react'
import { ModalTypes, useModal } from './useModal'

/** Until the frame has a right drawer, there is none to open from a profile. */
const toggleRightDrawer = () => {}

/** Shows a member's profile over any screen. */
export function useOpenUserProfileModal() {
  const { openModal } = useModal()
  const openUserProfileModal = useCallback(
    ({ userId }: { userId: number }) => {
      openModal(ModalTypes.userProfile, { noPadding: true }, { userId, toggleRightDrawer })
    },
    [openModal],
  )
  return { openUserProfileModal }
}
