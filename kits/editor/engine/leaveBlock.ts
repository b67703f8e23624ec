import { aroundCaret, blockBesideCaret, selectedIn } from './caret'
import { type IJodit, unmark } from './component'

const CLOSED = 'blockquote, details, pre, table'

/** Has the arrow keys lead out of a block at the edge of the text, where there is no line yet to go to. */
export function leaveBlocksByArrow(editor: IJodit) {
  const { editor: area, selection } = editor
  area.addEventListener('keydown', (event) => {
    const { key, altKey, ctrlKey, metaKey, shiftKey, defaultPrevented } = event
    if (!/^Arrow(Up|Down)$/.test(key) || altKey || ctrlKey || metaKey || shiftKey || defaultPrevented) return
    const isDown = key === 'ArrowDown'
    const caret = document.getSelection()!
    const { anchorNode, anchorOffset, isCollapsed } = caret
    const edge = isDown ? area.lastElementChild : area.firstElementChild
    if (!isCollapsed || !edge?.matches(CLOSED) || !edge.contains(anchorNode)) return

    event.preventDefault()
    caret.modify('move', isDown ? 'forward' : 'backward', 'line')
    if (caret.anchorNode !== anchorNode || caret.anchorOffset !== anchorOffset) return
    const line = editor.createInside.fromHTML('<p><br></p>')
    area.insertBefore(line, isDown ? null : area.firstChild)
    selection.setCursorIn(line)
    editor.setEditorValue()
  })
}

/**
 * Gives what is composed beside a table or the like a line from the start. Else the component does so when the owner's text
 * comes, and the word would be there twice.
 */
export function composeInLine({ editor: area, selection, createInside, events }: IJodit) {
  const begin = () => {
    const beside = blockBesideCaret(area)
    if (beside) {
      const line = createInside.fromHTML('<p><br></p>')
      beside.block[beside.isBehind ? 'after' : 'before'](line)
      selection.setCursorIn(line)
      return
    }
    const { startContainer: text, startOffset } = selectedIn(area) ?? {}
    if (!(text instanceof Text) || text.parentNode !== area) return
    events.fire('postProcessSetEditorValue') // the component's own way, but for blanks
    if (text.parentNode !== area) return
    const line = createInside.element('p')
    text.before(line)
    line.append(text)
    document.getSelection()!.collapse(text, startOffset)
  }
  area.addEventListener('compositionstart', begin, true)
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
