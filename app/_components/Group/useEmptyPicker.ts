import { useReducer, useRef } from 'react'

/**
 * For a picker whose button goes when what was picked has been linked: an empty one in its place, by its `key`, then takes
 * the focus. Who is elsewhere by then stays there.
 */
export function useEmptyPicker() {
  const [key, replace] = useReducer((count: number) => count + 1, 0)
  const button = useRef<HTMLButtonElement>(null)
  const passFocus = () => {
    if (button.current === document.activeElement) replace()
  }
  return { key, button, passFocus }
}
