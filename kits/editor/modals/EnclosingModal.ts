import { createContext, useContext, useEffect } from 'react'

/** What the elements in a modal can do with it. */
export interface EnclosingModal {
  closeModal: () => void
  /** As its member closes it: after a yes to the questions. */
  leaveModal: () => void
  /** What is asked before its member closes it. */
  questions: Map<object, string>
}

export const EnclosingModal = createContext<EnclosingModal | undefined>(undefined)

/** Closes the modal that the element stands in, and no other, without a question. Undefined for what stands on the page. */
export const useCloseEnclosingModal = () => useContext(EnclosingModal)?.closeModal

/** The same for who goes on elsewhere: what is unsaved in the modal is asked about first. */
export const useLeaveEnclosingModal = () => useContext(EnclosingModal)?.leaveModal

/**
 * While there is a question, the modal around asks it before Escape, its close button or a click beside it closes it. On
 * the page nothing happens.
 */
export function useAskBeforeClosing(question: string | false) {
  const questions = useContext(EnclosingModal)?.questions
  useEffect(() => {
    if (!questions || !question) return
    const key = {}
    questions.set(key, question)
    return () => void questions.delete(key)
  }, [questions, question])
}
