import { oneAtATime } from 'kits/react-tools/oneAtATime'
import { type ReactNode, useCallback, useState } from 'react'
import { useOwnedModal } from '~/_components/Modals/ModalOwner'
import { ModalTypes } from '~/_components/Modals/useModal'

interface Question {
  title: ReactNode
  message: ReactNode
  /** The dialog closes once it has succeeded, and stays with the reason of a failure. */
  action: () => Promise<unknown>
  /** The title without one. */
  buttonText?: ReactNode
  thirdButtonText?: ReactNode
  thirdAction?: () => Promise<unknown>
}

/** Asks before a post is changed for all its readers. Returns what closes the question. */
export function useConfirmation() {
  const { openModal } = useOwnedModal()
  const [runAlone] = useState(oneAtATime) // who closes the question may be asked again meanwhile
  return useCallback(
    ({ title, action, thirdAction, buttonText = title, ...question }: Question) =>
      openModal(
        ModalTypes.confirmAction,
        { title },
        {
          ...question,
          confirmButtonText: buttonText,
          confirmAction: () => runAlone(action),
          thirdAction: thirdAction && (() => runAlone(thirdAction)),
        },
      ),
    [openModal, runAlone],
  )
}
