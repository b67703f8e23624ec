import type { ReactNode } from 'react'
import { useCallback } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'

interface Question {
  title: ReactNode
  message: ReactNode
  /** The dialog closes once it has succeeded, and stays with the reason of a failure. */
  action: () => Promise<unknown>
  /** The title without one. */
  buttonText?: ReactNode
  thirdButtonText?: ReactNode
  thirdAction?: () => unknown
}

/** Asks before a post is changed for all its readers. Returns what closes the question. */
export function useConfirmation() {
  const { openModal } = useModal()
  return useCallback(
    ({ title, action, buttonText = title, ...question }: Question) =>
      openModal(
        ModalTypes.confirmAction,
        { title },
        { ...question, confirmAction: action, confirmButtonText: buttonText },
      ),
    [openModal],
  )
}
