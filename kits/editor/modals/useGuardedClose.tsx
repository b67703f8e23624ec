import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import type { EnclosingModal } from './EnclosingModal'
import { useModalContext } from './ModalContext'
import { BaseModalType } from './modalTypes'

/** For the frame of a modal: its member closes it at once, or after a yes to what its elements ask. */
export function useGuardedClose(closeModal: () => void) {
  const { openModal } = useModalContext()
  const [asked] = useState(() => new Map<object, string>())
  const closeQuestion = useRef(() => {})
  useEffect(() => () => closeQuestion.current(), []) // there is nothing left to ask about

  const leaveModal = useCallback(() => {
    const questions = [...new Set(asked.values())]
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
  }, [asked, openModal, closeModal])
  return useMemo<EnclosingModal>(() => ({ closeModal, leaveModal, questions: asked }), [closeModal, leaveModal, asked])
}
