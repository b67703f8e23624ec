import { eventEmitter } from 'jodit/esm/core/global.js'
import { Jodit } from 'jodit/esm/index.js'
import { Table } from 'jodit/esm/modules/table/table.js'
import 'jodit/esm/plugins/class-span/class-span.js'
import 'jodit/esm/plugins/clean-html/clean-html.js'
import 'jodit/esm/plugins/clipboard/clipboard.js'
import 'jodit/esm/plugins/drag-and-drop/drag-and-drop.js'
import 'jodit/esm/plugins/focus/focus.js'
import 'jodit/esm/plugins/hr/hr.js'
import 'jodit/esm/plugins/image-processor/image-processor.js'
import 'jodit/esm/plugins/indent/indent.js'
import 'jodit/esm/plugins/justify/justify.js'
import 'jodit/esm/plugins/key-arrow-outside/key-arrow-outside.js'
import 'jodit/esm/plugins/paste/paste.js'
import 'jodit/esm/plugins/resize-cells/resize-cells.js'
import 'jodit/esm/plugins/resizer/resizer.js'
import 'jodit/esm/plugins/select/select.js'
import 'jodit/esm/plugins/select-cells/select-cells.js'
import 'jodit/esm/plugins/tab/tab.js'
import 'jodit/esm/plugins/table-keyboard-navigation/table-keyboard-navigation.js'
import type { IControlType, IJodit } from 'jodit/esm/types/index.js'

export type {
  ButtonsGroup,
  IControlType,
  IJodit,
  IPopup,
  IToolbarButton,
  IToolbarCollection,
  IUIElement,
} from 'jodit/esm/types/index.js'

/** The rich-text component with the plugins that the editor needs. */
export const makeComponent = (textarea: HTMLTextAreaElement, options: object): IJodit => Jodit.make(textarea, options)

/** A list that takes the place of the component's own, which else fills up what is shorter. */
export const inPlaceOfDefault = <List extends object>(list: List): List => Jodit.atom(list)

/** A button as the component defines it. */
export const controlOf = (name: string) => Jodit.defaultOptions.controls[name] as IControlType<IJodit>

/** Has the commands for rows, columns and cells mean this one, unless it is marked among others. */
export function markCell(editor: IJodit, cell: HTMLTableCellElement) {
  const table = editor.getInstance<Table>(Table, editor.o)
  const marked = table.getAllSelectedCells()
  if (marked.includes(cell)) return
  for (const other of marked) table.removeSelection(other)
  table.addSelection(cell)
}

/** Has the frame go by which a picture or table is resized, and the mark of a cell. */
export function unmark(editor: IJodit) {
  editor.events.fire('outsideClick')
  eventEmitter.fire('hideHelpers')
}
