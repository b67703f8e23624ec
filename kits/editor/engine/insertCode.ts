import { closest } from './caret'
import type { IJodit } from './component'
import { editAsStep } from './editAsStep'

/** Puts a block for code at the caret, which goes before the blank in it. From within such a block the next one follows. */
export function insertCode(editor: IJodit) {
  const { editor: area, selection } = editor
  selection.focus()
  const pre = editor.createInside.fromHTML('<pre><code> </code></pre>')
  editAsStep(editor, () => {
    const before = closest(selection.range.startContainer, 'pre')
    if (before && area.contains(before)) before.after(pre)
    else selection.insertNode(pre, false, false)
    const caret = document.createRange()
    caret.setStart(pre.firstChild!.firstChild!, 0)
    selection.selectRange(caret)
  })
}

/** The blank has done its service once something stands before it. The component would take it for a line to come. */
export function dropSpareBlank({ editor: area }: IJodit) {
  area.addEventListener(
    'keydown',
    ({ key }) => {
      const { anchorNode: text, anchorOffset: end, isCollapsed } = document.getSelection()!
      if (key !== 'Enter' || !isCollapsed || !end || !(text instanceof Text) || text.nextSibling) return
      if (text.parentElement?.matches('pre > code') && text.data.slice(end) === ' ') text.deleteData(end, 1)
    },
    true,
  )
}
