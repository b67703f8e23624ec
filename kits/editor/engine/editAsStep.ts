import { mergeTexts } from './caret'
import type { IJodit } from './component'

/** Ends the step that typing is gathered in. The component notices letters only after a moment: they belong to it too. */
export function endStep(editor: IJodit) {
  if (editor.history.snapshot.isBlocked) return // a step of the component's own, which it notes when it is done
  editor.setEditorValue()
  editor.events.fire('internalUpdate')
}

/** Has `change` alter the nodes of the area as one step to undo, and reports the result. */
export function editAsStep(editor: IJodit, change: () => void) {
  endStep(editor)
  change()
  mergeTexts(editor.editor) // steps remember the caret by the places of nodes, as they will be when drawn anew
  endStep(editor)
}
