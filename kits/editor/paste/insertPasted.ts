import { BLOCKS } from 'kits/content/blocks'
import { openLineAtCaret, putCaretAtEnd } from '../engine/caret'
import type { EditorEngine } from '../engine/EditorEngine'
import { restrain } from '../engine/restrain'
import { APART, isEmpty, LINES, splitLine } from '../engine/splitLine'

function inFrame(content: DocumentFragment) {
  const frame = document.createElement('div')
  frame.className = 'pasted-cleaned'
  frame.append(content)
  content.append(frame)
  return content
}

/** Puts the content where the caret is, and tells which node came last. */
function insertAt(caret: Range, engine: EditorEngine, content: DocumentFragment, isFromElsewhere: boolean) {
  const block = engine.blockAtCaret()
  const [only] = content.children
  const isOneElement = content.childNodes.length === 1 && !!only

  const item = block?.closest('li')
  if (item && isOneElement && only.matches('ol, ul')) {
    const last = only.lastChild
    item.after(...only.children)
    if (isEmpty(item)) item.remove()
    return last
  }

  const holder = block ?? engine.area
  const beginsText = isEmpty(holder) && !holder.matches('li, td, th')
  if (!beginsText && isOneElement && only.matches('div, p') && !only.querySelector(BLOCKS))
    only.replaceWith(...only.childNodes)
  const isFramed = isFromElsewhere && !block?.closest('.pasted-cleaned')
  const hasBlocks = !!content.querySelector(APART)
  if (isFramed && (hasBlocks || beginsText)) inFrame(content)

  const last = content.lastChild
  const line = content.querySelector(APART) && block?.closest(LINES)
  if (line) splitLine(line, caret, content)
  else if (isEmpty(holder)) holder.replaceChildren(content)
  else caret.insertNode(content)
  return last
}

/**
 * Puts HTML in place of the selection, as one step to undo. Words stay within the line that they are pasted into, blocks
 * go between two lines, and items into the list. What comes from elsewhere gets a frame of its own where it begins a line
 * or holds more than one.
 */
export function insertPasted(engine: EditorEngine, html: string, isFromElsewhere: boolean) {
  const content = document.createDocumentFragment()
  content.append(...new DOMParser().parseFromString(html, 'text/html').body.childNodes)
  restrain(content)
  engine.edit(() => {
    engine.deleteSelection()
    openLineAtCaret(engine.area)
    const caret = document.getSelection()!.getRangeAt(0).cloneRange()
    const last = insertAt(caret, engine, content, isFromElsewhere)
    if (last) putCaretAtEnd(last)
  })
}
