import { usePrevious } from 'kits/react-tools/usePrevious'
import { type RefObject, useEffect } from 'react'
import { ModeTypes } from './createDesk'
import { useCommentMode } from './useCommentMode'

/** Whoever has edited or answered a comment goes on from there by keyboard, and not from the top of the page. */
export function useKeptPlace(commentId: number, card: RefObject<HTMLElement | null>) {
  const mode = useCommentMode(commentId)
  const before = usePrevious(mode)
  useEffect(() => {
    const hasEnded = mode === ModeTypes.view && !!before && before !== mode
    const isFocusLost = !document.activeElement || document.activeElement === document.body
    if (hasEnded && isFocusLost) card.current?.focus({ preventScroll: true })
  }, [mode, before, card])
}
