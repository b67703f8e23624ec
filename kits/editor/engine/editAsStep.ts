import type { IJodit } from './component'

/** Has `change` alter the nodes of the area as one step to undo, and reports the result. */
export function editAsStep(editor: IJodit, change: () => void) {
  editor.events.fire('internalUpdate') // ends the step that typing is gathered in
  change()
  editor.setEditorValue()
  editor.events.fire('internalUpdate')
}
