import { makeCollection } from 'jodit/esm/modules/toolbar/factory.js'
import type { IControlType, IJodit, IUIElement } from '../component'

/** Also those that led to the open one. */
export const closePopups = (editor: IJodit) => void editor.events.fire('closeAllPopups')

/** Buttons in a popup. The component's own lists open again when their button is pressed to close them. */
export function menuOf(
  editor: IJodit,
  buttons: (string | IControlType)[],
  mode: 'horizontal' | 'vertical' = 'horizontal',
) {
  const menu = makeCollection(editor)
  menu.mode = mode
  menu.build(buttons)
  return menu as IUIElement
}
