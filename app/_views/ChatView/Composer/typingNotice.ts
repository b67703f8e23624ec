import { throttle } from 'es-toolkit/function'
import type { KeyboardEvent as ReactKeyboardEvent } from 'react'

export type KeyPress = KeyboardEvent | ReactKeyboardEvent

const BACKSPACE = 8
const ENTER = 13

/** Whether a key counts as typing. Some on-screen keyboards tell no code. */
export function isCharacterKeyPress({ which, ctrlKey, metaKey, altKey }: KeyPress) {
  if (which === undefined) return true
  return which > 0 && which !== ENTER && which !== BACKSPACE && !ctrlKey && !metaKey && !altKey
}

/** One for the whole client: who writes in two chats at once tells no more often. */
export const throttledTypingEmit = throttle((notify: () => void) => notify(), 1000, { edges: ['leading'] })
