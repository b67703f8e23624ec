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
