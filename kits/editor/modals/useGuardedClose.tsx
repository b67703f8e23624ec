import { useEffect, useMemo, useRef } from 'react'
import type { EnclosingModal } from './EnclosingModal'
import { useModalContext } from './ModalContext'
import { BaseModalType } from './modalTypes'

/** For the frame of a modal: its member closes it at once, or after a yes to what its elements ask. */
export function useGuardedClose(closeModal: () => void) {
  const { openModal } = useModalContext()
  const enclosing = useMemo<EnclosingModal>(() => ({ closeModal, questions: new Map() }), [closeModal])
  const closeQuestion = useRef(() => {})
  useEffect(() => () => closeQuestion.current(), []) // there is nothing left to ask about

  const handleClose = () => {
    const questions = [...new Set(enclosing.questions.values())]
    if (!questions.length) return closeModal()
    closeQuestion.current = openModal(
      BaseModalType.confirmAction,
      { title: 'Unsaved Content' },
      {
        message: questions.map((question) => <div key={question}>{question}</div>),
        confirmAction() {
          closeQuestion.current() // first: a modal that others stand over keeps its place
          closeModal()
        },
      },
    )
  }
  return { enclosing, handleClose }
}
