import { type ReactNode, useEffect, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'

interface Question {
  message: ReactNode
  confirmButtonText: ReactNode
}

/**
 * For `mayReplace` of a form: asks before the work that somebody else has stored under this key, or in the record there, is
 * replaced. What the question says may depend on the keys.
 */
export function useMayReplace(key: string, question: Question | ((keys: string[]) => Question)) {
  const { openModal } = useModal()
  /** Who leaves the form answers no more. */
  const takeBack = useRef<() => void>(undefined)
  useEffect(() => () => takeBack.current?.(), [])
  return (keys: string[]) =>
    !keys.some((each) => each === key || each.startsWith(`${key}.`)) ||
    new Promise<boolean>((resolve) => {
      const close = openModal(
        ModalTypes.confirmAction,
        { permanent: true, hideCloseButton: true },
        {
          ...(typeof question === 'function' ? question(keys) : question),
          confirmAction: () => resolve(true),
          cancelAction: () => resolve(false),
        },
      )
      takeBack.current = () => {
        close()
        resolve(false)
      }
    })
}
