import { putCaretAtEnd, selectedIn } from './caret'
import type { IJodit } from './component'

/**
 * Has the caret come back to where it was when the text gets its focus back, and go to its end the first time. Browsers
 * put it at the start.
 */
export function rememberCaret(area: HTMLElement) {
  let last: Range | undefined
  let isPointed = false
  area.addEventListener('pointerdown', () => {
    isPointed = document.activeElement !== area
  })
  const remember = () => {
    last = selectedIn(area)?.cloneRange() ?? last
  }
  area.addEventListener('blur', remember, true) // the component lets nobody hear of it later
  area.addEventListener('focus', () => {
    const selection = document.getSelection()!
    if (isPointed || !selection.isCollapsed) {
      isPointed = false
      return
    }
    if (last && last.startContainer !== area && area.contains(last.startContainer)) {
      selection.removeAllRanges()
      selection.addRange(last)
    } else putCaretAtEnd(area)
  })
}

/** Notes the selection before a field takes the focus; the result takes it up again. */
export function keepCaret({ selection }: IJodit) {
  selection.focus()
  const range = selection.range.cloneRange()
  return () => void selection.selectRange(range)
}
