import { type RefObject, useEffect } from 'react'

/** Browsers take the focus from a button that is disabled: it comes back with the button, unless something else has it. */
export function useKeptFocus(button: RefObject<HTMLButtonElement | null>, disabled = false) {
  useEffect(() => {
    if (!disabled || document.activeElement !== button.current) return
    return () => {
      if (document.activeElement?.contains(button.current)) button.current?.focus()
    }
  }, [button, disabled])
}
