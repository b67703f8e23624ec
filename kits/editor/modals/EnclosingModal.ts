import { createContext, useContext, useEffect } from 'react'

export interface Question {
  /** Without one, the member can't close it then. */
  message?: string
  /** Asked at that moment. */
  when: () => boolean
}

/** What the elements in a modal can do with it. */
export interface EnclosingModal {
  closeModal: () => void
  /** The same after a yes to its questions. */
  leaveModal: () => void
  /** By which members know it. */
  readTitle: () => string | null | undefined
  /** What is asked before its member closes it. */
  questions: Set<Question>
  /** The frame has no close button: that of the body has to do. */
  closesInBody: boolean
  /** For the text by which its body asks or tells something: screen readers hear it behind the title, if there is one. */
  textId: string | undefined
}

export const EnclosingModal = createContext<EnclosingModal | undefined>(undefined)

/** The modal that the element stands in. Undefined for what stands on the page. */
export const useEnclosingModal = () => useContext(EnclosingModal)

/** Closes that modal, and no other, without a question. */
export const useCloseEnclosingModal = () => useEnclosingModal()?.closeModal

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
