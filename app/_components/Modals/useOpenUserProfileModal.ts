/*
 * Returns a callback that opens a profile by the member's id, stable enough for dependency lists
 * while `openModal` stays the same.
 */
import { useCallback } from 'react'
import { ModalTypes, useModal } from './useModal'

/** Shows a member's profile over any screen. */
export function useOpenUserProfileModal() {
  const { openModal } = useModal()
  const openUserProfileModal = useCallback(
    ({ userId }: { userId: number }) => {
      openModal(ModalTypes.userProfile, { noPadding: true }, { userId })
    },
    [openModal],
  )
  return { openUserProfileModal }
}
