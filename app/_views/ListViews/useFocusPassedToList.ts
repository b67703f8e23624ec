import { useLayoutEffect, useRef } from 'react'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'

/** For a button that goes once it has done its work: the focus stays with the list. */
export function useFocusPassedToList() {
  const button = useRef<HTMLButtonElement>(null)
  const { panel } = useScrollContext()
  useLayoutEffect(() => {
    const own = button.current
    return () => {
      if (own === document.activeElement) panel.current?.focus({ preventScroll: true })
    }
  }, [panel])
  return button
}
