import { type ReactNode, useEffect, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'

interface Question {
  message: ReactNode
  confirmButtonText: ReactNode
}

/** For `mayReplace` of a form: asks before the work that somebody else has stored under this key is replaced. */
export function useMayReplace(key: string, question: Question) {
  const { openModal } = useModal()
  /** Who leaves the form answers no more. */
  const takeBack = useRef<() => void>(undefined)
  useEffect(() => () => takeBack.current?.(), [])
  return (keys: string[]) =>
    !keys.includes(key) ||
    new Promise<boolean>((resolve) => {
      const close = openModal(
        ModalTypes.confirmAction,
        { permanent: true, hideCloseButton: true },
        { ...question, confirmAction: () => resolve(true), cancelAction: () => resolve(false) },
      )
      takeBack.current = () => {
        close()
        resolve(false)
      }
    })
}
