import { isCaretLost, NO_WIDTH, putCaretAtEnd, selectedIn } from './caret'
import type { IJodit } from './component'
import type { Selected } from './followSelection'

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
    if (last && area.contains(last.startContainer) && !isCaretLost(area, last)) {
      selection.removeAllRanges()
      selection.addRange(last)
    } else putCaretAtEnd(area)
  })
  return {
    /** What is selected, or will be once the text has the focus. */
    get(): Selected | undefined {
      const { anchorNode, anchorOffset, focusNode, focusOffset } = document.getSelection()!
      if (document.activeElement === area && anchorNode && focusNode && selectedIn(area))
        return [
          { node: anchorNode, offset: anchorOffset },
          { node: focusNode, offset: focusOffset },
        ]
      if (!last || !area.contains(last.commonAncestorContainer)) return undefined
      return [
        { node: last.startContainer, offset: last.startOffset },
        { node: last.endContainer, offset: last.endOffset },
      ]
    },
    set([anchor, focus]: Selected) {
      const range = document.createRange()
      range.setStart(anchor.node, anchor.offset)
      range.setEnd(focus.node, focus.offset) // begins there, too, if that is before the start
      last = range
      if (document.activeElement !== area) return // to select something would give it the focus
      const now = document.getSelection()!
      const isThere =
        now.anchorNode === anchor.node &&
        now.anchorOffset === anchor.offset &&
        now.focusNode === focus.node &&
        now.focusOffset === focus.offset
      if (!isThere) now.setBaseAndExtent(anchor.node, anchor.offset, focus.node, focus.offset)
    },
    /** Moves the caret there, or has it come there with the focus. */
    moveToEnd() {
      if (document.activeElement === area) putCaretAtEnd(area)
      else last = undefined
    },
  }
}
export type CaretKeeper = ReturnType<typeof rememberCaret>

/** Has the arrow keys pass the places without a width, where the caret would seem to stand still. */
export function passUnseenPlaces(area: HTMLElement) {
  area.addEventListener('keydown', ({ key, shiftKey }) => {
    const selection = document.getSelection()!
    if (!/^Arrow(Left|Right)$/.test(key) || shiftKey || !selection.isCollapsed) return
    const isBack = key === 'ArrowLeft'
    let { anchorNode: node, anchorOffset: at } = selection
    const child = node?.childNodes[isBack ? at - 1 : at]
    if (child instanceof Text) {
      node = child
      at = isBack ? child.length : 0
    }
    while (node instanceof Text) {
      const beside: Node | null = isBack ? node.previousSibling : node.nextSibling
      const letter = node.data[isBack ? at - 1 : at]
      if (letter === NO_WIDTH) at += isBack ? -1 : 1
      else if (!letter && beside instanceof Text) {
        node = beside
        at = isBack ? beside.length : 0
      } else break
    }
    if (node !== selection.anchorNode || at !== selection.anchorOffset) selection.collapse(node, at)
  })
}

/** Notes the selection before a field takes the focus; the result takes it up again. */
export function keepCaret({ selection }: IJodit) {
  selection.focus()
  const range = selection.range.cloneRange()
  return () => void selection.selectRange(range)
}
