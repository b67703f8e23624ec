import { blockBesideCaret, isInLine, openLineAtCaret, selectedIn, showCaret } from './caret'
import type { IJodit } from './component'

/**
 * Whether a selection goes over the edge of a table, or up to it. Browsers would join what is left in a cell with the line
 * beyond, or leave the next letter outside any line.
 */
function reachesTable(area: HTMLElement, selected?: Range) {
  if (!selected || selected.collapsed) return false
  const isEndApart = (isStart: boolean) => {
    const end = selected.cloneRange()
    end.collapse(isStart)
    return !!blockBesideCaret(area, end)
  }
  const isCrossed = (table: Element) =>
    selected.intersectsNode(table) && !table.contains(selected.commonAncestorContainer)
  return isEndApart(true) || isEndApart(false) || [...area.querySelectorAll('table')].some(isCrossed)
}

/**
 * Gives what is written beside a table or the like a line from the start. Else it stays outside any paragraph where the
 * table was pasted, and is aligned with it; elsewhere the component makes the line later, and a word that is being
 * composed then would be there twice.
 */
export function writeInLine(editor: IJodit) {
  const { editor: area, createInside, events } = editor
  const compose = () => {
    if (openLineAtCaret(area)) return
    const { startContainer: text, startOffset } = selectedIn(area) ?? {}
    if (!(text instanceof Text) || text.parentNode !== area) return
    events.fire('postProcessSetEditorValue') // the component's own way, but for blanks
    if (text.parentNode !== area) return
    const line = createInside.element('p')
    text.before(line)
    line.append(text)
    document.getSelection()!.collapse(text, startOffset)
  }
  const type = (event: InputEvent) => {
    if (event.inputType !== 'insertText') return
    const isDeletedFirst = reachesTable(area, selectedIn(area))
    if (isDeletedFirst) editor.execCommand('delete')
    if (!openLineAtCaret(area) && !isDeletedFirst) return
    event.preventDefault()
    document.execCommand('insertText', false, event.data ?? '') // WebKit itself would write to the old place
  }
  area.addEventListener('compositionstart', compose, true)
  area.addEventListener('beforeinput', type, true)
  events.on('beforeEnter', () => {
    if (!openLineAtCaret(area)) return undefined
    showCaret()
    editor.setEditorValue()
    return false
  })
  events.on('beforeInsertNode', (node: Node) => {
    const first = node instanceof DocumentFragment ? node.firstChild : node
    if (first && isInLine(first)) openLineAtCaret(area)
  })
}
