import type { IJodit } from './component'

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
