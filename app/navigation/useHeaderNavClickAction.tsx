import { useCallback } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { closeQuestion } from '~/_views/InviteUsers/unsentInvitations'
import { RightDrawerType } from './RightDrawerType'

const writing = {
  message: (
    <>
      <p>You have in the middle of creating your post.</p>
      <p>Do you want to close your post creation?</p>
    </>
  ),
  confirmButtonText: 'Yes, close new post',
}

interface Options {
  /** The right drawer covers the screen that the action leads to. */
  isAsked: boolean
  type: RightDrawerType | null
  leaveRightDrawer: (next: () => void, hasAgreed: boolean) => void
}

/** Runs an action of the header at once, or only once the member has agreed to close the right drawer. */
export function useHeaderNavClickAction({ isAsked, type, leaveRightDrawer }: Options) {
  const { openModal } = useModal()
  return useCallback(
    <Event,>(event: Event, action: (event: Event) => void) => {
      if (!isAsked) return action(event)
      const question = type === RightDrawerType.addUser ? closeQuestion : writing
      // What is written of a post stays as a draft.
      const leave = () => leaveRightDrawer(() => action(event), true)
      openModal(ModalTypes.confirmAction, {}, { ...question, confirmAction: leave })
    },
    [isAsked, type, openModal, leaveRightDrawer],
  )
}
