import { useIsGone } from 'kits/react-tools/useIsGone'
import { type ReactNode, useEffect, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'

interface Question {
  message: ReactNode
  /** What the member can read below before they answer. */
  details?: ReactNode
  confirmButtonText: ReactNode
  cancelButtonText?: ReactNode
}

/** Asks before the work of somebody else is replaced. */
export function useReplaceQuestion() {
  const { openModal } = useModal()
  const isGone = useIsGone()
  /** Who leaves the form answers no more. */
  const takeBack = useRef<() => void>(undefined)
  useEffect(() => () => takeBack.current?.(), [])
  return (question: Question) =>
    new Promise<boolean>((resolve) => {
      if (isGone.current) return resolve(false)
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

/**
 * For `mayReplace` of a form: asks where somebody else has stored something under this key, or in the record there. What the
 * question says may depend on the keys.
 */
export function useMayReplace(key: string, question: Question | ((keys: string[]) => Question)) {
  const ask = useReplaceQuestion()
  return (keys: string[]) =>
    !keys.some((each) => each === key || each.startsWith(`${key}.`)) ||
    ask(typeof question === 'function' ? question(keys) : question)
}
