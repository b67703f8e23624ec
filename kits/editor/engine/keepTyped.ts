import type { IJodit } from './component'
import { isDeletingByKey } from './deleteInLine'
import { endStep } from './editAsStep'

/** Whatever takes or changes words begins a step of its own: undoing it gives back what was typed, to the last letter. */
export function keepTyped(editor: IJodit) {
  const { editor: area, events } = editor
  let wasDeleting = false
  const begin = (isDeleting = false) => {
    if ((isDeleting && !wasDeleting) || !document.getSelection()!.isCollapsed) endStep(editor)
    wasDeleting = isDeleting
  }
  const input = ({ inputType, isComposing }: InputEvent) => {
    if (!isComposing) begin(inputType.startsWith('delete')) // else the word that is being chosen is selected each time
  }
  area.addEventListener('beforeinput', input, true)
  area.addEventListener('compositionstart', () => begin(), true)
  area.addEventListener('drop', () => begin(), true)
  events.on('beforeEnter', () => begin())
  const run = (command: string) => (isDeletingByKey(command) ? begin(true) : endStep(editor))
  events.on('beforeCommand', run, { top: true })
}
