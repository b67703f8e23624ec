import { aroundCaret, blockBesideCaret, isClosed, putCaretAtEnd } from './caret'
import { type IJodit, unmark } from './component'

const CLOSED = 'blockquote, details, pre, table'

/** The first or last block of a text, also where it was pasted with others. */
export function edgeOf(area: HTMLElement, isLast: boolean) {
  let edge: Element | null = area
  do edge = isLast ? edge.lastElementChild : edge.firstElementChild
  while (edge?.matches('.pasted-cleaned'))
  return edge
}

/** Has the arrow keys lead out of a block at the edge of the text, where there is no line yet to go to. */
export function leaveBlocksByArrow(editor: IJodit) {
  const { editor: area, selection } = editor
  area.addEventListener('keydown', (event) => {
    const { key, altKey, ctrlKey, metaKey, shiftKey, defaultPrevented } = event
    if (!/^Arrow(Up|Down)$/.test(key) || altKey || ctrlKey || metaKey || shiftKey || defaultPrevented) return
    const isDown = key === 'ArrowDown'
    const caret = document.getSelection()!
    const { anchorNode, anchorOffset, isCollapsed } = caret
    const edge = edgeOf(area, isDown)
    const beside = blockBesideCaret(area)
    const isBeyond = beside?.block === edge && beside.isBehind === isDown
    if (!isCollapsed || !edge?.matches(CLOSED) || !(isBeyond || edge.contains(anchorNode))) return

    event.preventDefault()
    caret.modify('move', isDown ? 'forward' : 'backward', 'line')
    if (caret.anchorNode !== anchorNode || caret.anchorOffset !== anchorOffset) return
    const line = editor.createInside.fromHTML('<p><br></p>')
    area.insertBefore(line, isDown ? null : area.firstChild)
    selection.setCursorIn(line)
    editor.setEditorValue()
  })
}

/** Has a press below the last table lead behind it. Browsers go into its last cell, or before it. */
export function leaveBlocksByPress({ editor: area }: IJodit) {
  area.addEventListener('click', ({ clientY }) => {
    const last = edgeOf(area, true)
    if (!document.getSelection()!.isCollapsed || !isClosed(last)) return
    if (clientY > last.getBoundingClientRect().bottom) putCaretAtEnd(area)
  })
}

/**
 * Has Tab lead out of a table: back from its first cell, and from all of them after Escape. Else it goes from cell to cell,
 * and adds a row behind the last.
 */
export function leaveTablesByTab(editor: IJodit) {
  const { editor: area, events } = editor
  let isFree = false
  const hold = () => {
    isFree = false
  }
  const free = () => {
    isFree = true
  }
  events.on('leaveTools', free)
  area.addEventListener('input', hold)
  area.addEventListener('blur', hold)
  events.on('afterOpenPopup', hold)
  area.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape' || isFree || !aroundCaret(area, 'table')) return
    free()
    event.stopPropagation() // a dialog around the editor would close
  })
  // Before the component's own rules for tables, which have names.
  events.on('keydown', ({ key, shiftKey }: KeyboardEvent) => {
    const cell = key === 'Tab' && aroundCaret(area, 'td, th')
    if (!cell) return
    const isFirst = cell === cell.closest('table')?.querySelector('td, th')
    if (!isFree && !(shiftKey && isFirst)) return
    events.stopPropagation('keydown')
    unmark(editor)
  })
}
