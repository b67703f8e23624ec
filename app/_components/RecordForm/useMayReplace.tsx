import { useIsGone } from 'kits/react-tools/useIsGone'
import { type ReactNode, useEffect, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import type { ReplaceAnswer } from './createRecordForm'

interface Question {
  message: ReactNode
  /** What the member can read below before they answer. */
  details?: ReactNode
  confirmButtonText: ReactNode
  cancelButtonText?: ReactNode
}

/**
 * Asks before the work of somebody else is replaced. Who may keep it and save the rest answers with `theirs`. `unasked`: it
 * comes while somebody may be writing, whose letters go on arriving in their field.
 */
export function useReplaceQuestion({ unasked = false } = {}) {
  const { openModal } = useModal()
  const isGone = useIsGone()
  /** Who leaves the form answers no more. */
  const takeBack = useRef<() => void>(undefined)
  useEffect(() => () => takeBack.current?.(), [])
  return <Theirs = never>(question: Question, theirs?: Theirs) =>
    new Promise<boolean | Theirs>((resolve) => {
      if (isGone.current) return resolve(false)
      const close = openModal(
        ModalTypes.confirmAction,
        { permanent: true, hideCloseButton: true, unasked },
        {
          ...question,
          confirmAction: () => resolve(true),
          cancelAction: () => resolve(false),
          ...(theirs && {
            thirdButtonText: <Translate id="keep_theirs" defaultText="Keep theirs, save the rest" />,
            thirdAction() {
              close()
              resolve(theirs)
            },
          }),
        },
      )
      takeBack.current = () => {
        close()
        resolve(false)
      }
    })
}

interface ReplacedPart extends Question {
  /** The record has more to save than this part. */
  hasRest?: boolean
}

/**
 * For `mayReplace` of a form: asks where somebody else has stored something under this key, or in the record there. What the
 * question says may depend on the keys.
 */
export function useMayReplace(key: string, part: ReplacedPart | ((keys: string[]) => ReplacedPart)) {
  const ask = useReplaceQuestion()
  return (keys: string[]): ReplaceAnswer | Promise<ReplaceAnswer> => {
    const replaced = keys.filter((each) => each === key || each.startsWith(`${key}.`))
    if (!replaced.length) return true
    const { hasRest, ...question } = typeof part === 'function' ? part(keys) : part
    return ask(question, hasRest ? replaced : undefined)
  }
}
