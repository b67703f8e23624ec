import { useCallback } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { RightDrawerType } from './RightDrawerType'

const inviting = {
  paragraphs: ['You are in the middle of sending your invites.', 'Do you want close your invite screen?'],
  confirmButtonText: 'Yes, close invite screen',
}
const writing = {
  paragraphs: ['You have in the middle of creating your post.', 'Do you want to close your post creation?'],
  confirmButtonText: 'Yes, close new post',
}

interface Options {
  /** The right drawer covers the screen that the action leads to. */
  isAsked: boolean
  type: RightDrawerType | null
  leaveRightDrawer: (next: () => void) => void
}

/** Runs an action of the header at once, or only once the member has agreed to close the right drawer. */
export function useHeaderNavClickAction({ isAsked, type, leaveRightDrawer }: Options) {
  const { openModal } = useModal()
  return useCallback(
    <Event,>(event: Event, action: (event: Event) => void) => {
      if (!isAsked) return action(event)
      const { paragraphs, confirmButtonText } = type === RightDrawerType.addUser ? inviting : writing
      openModal(
        ModalTypes.confirmAction,
        {},
        {
          message: paragraphs.map((paragraph) => <p key={paragraph}>{paragraph}</p>),
          confirmButtonText,
          // What is written stays as a draft, without a second question.
          confirmAction: () => leaveRightDrawer(() => action(event)),
        },
      )
    },
    [isAsked, type, openModal, leaveRightDrawer],
  )
}
