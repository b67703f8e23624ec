import { isAndroid } from 'kits/session-native/device'
import { type CompositionEvent, type FocusEvent, useRef, useState } from 'react'
import { passCaret } from './passCaret'

/**
 * For a plain field that takes what is typed until the editor can. Whoever writes there goes on in the editor as soon as it
 * is there, at the same letter.
 */
export function useFirstWords(onEditorFocus: () => void) {
  const words = useRef<HTMLTextAreaElement>(null)
  const [isWaitedFor, setIsWaitedFor] = useState(false)
  const afterWord = useRef<ReturnType<typeof setTimeout>>(undefined)
  return {
    words,
    /** The editor is to take the focus. */
    isWaitedFor,
    waitForEditor: () => setIsWaitedFor(true),
    /** Of the plain field. */
    wordsEvents: {
      onFocus: () => setIsWaitedFor(true),
      onBlur: () => setIsWaitedFor(false),
      // Half an accent, or half a Japanese word, would stay as it is. Android composes each word.
      onCompositionStart() {
        clearTimeout(afterWord.current)
        setIsWaitedFor(isAndroid())
      },
      onCompositionEnd({ currentTarget }: CompositionEvent) {
        // Some browsers tell of the chosen word only after this.
        afterWord.current = setTimeout(() => setIsWaitedFor(document.activeElement === currentTarget))
      },
    },
    /** Of the element around both. */
    handleFocus({ target }: FocusEvent<HTMLElement>) {
      if (!target.isContentEditable) return
      if (words.current?.value) passCaret(words.current, target)
      onEditorFocus()
    },
  }
}
