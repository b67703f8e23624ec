import { useCallback } from 'react'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { ModalTypes, useModal } from './useModal'

/** Stands in for the right drawer where there is none: a handler of nothing for every request. */
const toggleNothing = () => () => {}

/** Shows a member's profile over any screen. */
export function useOpenUserProfileModal() {
  const { openModal } = useModal()
  const { toggleRightDrawer } = useDrawerContext() ?? { toggleRightDrawer: toggleNothing }
  const openUserProfileModal = useCallback(
    ({ userId }: { userId: number }) => {
      openModal(ModalTypes.userProfile, { noPadding: true }, { userId, toggleRightDrawer })
    },
    [openModal, toggleRightDrawer],
  )
  return { openUserProfileModal }
}
