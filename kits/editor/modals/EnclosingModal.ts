import { createContext, useContext, useEffect } from 'react'

export interface Question {
  message: string
  /** Asked at that moment. */
  when: () => boolean
}

/** What the elements in a modal can do with it. */
export interface EnclosingModal {
  closeModal: () => void
  /** What is asked before its member closes it. */
  questions: Set<Question>
}

export const EnclosingModal = createContext<EnclosingModal | undefined>(undefined)

/** Closes the modal that the element stands in, and no other, without a question. Undefined for what stands on the page. */
export const useCloseEnclosingModal = () => useContext(EnclosingModal)?.closeModal

/**
 * Has the modal around ask a question before Escape, its close button or a click beside it closes it. On the page nothing
 * happens.
 */
export function useAskBeforeClosing({ message, when }: Question) {
  const questions = useContext(EnclosingModal)?.questions
  useEffect(() => {
    const question = { message, when }
    questions?.add(question)
    return () => void questions?.delete(question)
  }, [questions, message, when])
}
