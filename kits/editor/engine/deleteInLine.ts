import { blockAround, NO_WIDTH } from './caret'
import type { IJodit } from './component'

const KEY_COMMAND = /^(backspace|delete)(word|sentence)?button$/

/** Whether it is the component's command for Backspace or Delete, alone or with Control. */
export const isDeletingByKey = (command: string) => KEY_COMMAND.test(command)

/** Whether text is selected, and nothing beyond its line. */
function isTextInLine(area: HTMLElement, selection: Selection) {
  const line = blockAround(area, selection.anchorNode)
  return !!line && line === blockAround(area, selection.focusNode) && /[^\n]/.test(String(selection))
}

/** Whether there is text of its line beside the caret. Places without a width are passed: nobody would see them go. */
function isTextBeside(area: HTMLElement, selection: Selection, direction: string): boolean {
  const { anchorNode, anchorOffset } = selection
  selection.modify('extend', direction, 'character')
  if (String(selection) === NO_WIDTH) {
    selection.collapse(selection.focusNode, selection.focusOffset)
    return isTextBeside(area, selection, direction)
  }
  const isText = isTextInLine(area, selection)
  selection.collapse(anchorNode, anchorOffset)
  return isText
}

/**
 * Has the browser delete text within a line: it knows which blanks are seen, and where words end. The component, which
 * passes over blanks, takes out pictures, and joins lines, items and cells.
 */
export function deleteInLine({ editor: area, events }: IJodit) {
  // by its name it comes after the component's own, which empties the cells that are marked
  events.on('beforeCommand.inLine', (command: string) => {
    const [, key, amount] = KEY_COMMAND.exec(command) ?? []
    const selection = document.getSelection()!
    if (!key || !selection.rangeCount) return
    const direction = key === 'backspace' ? 'backward' : 'forward'
    const isCaret = selection.isCollapsed
    if (!(isCaret ? isTextBeside(area, selection, direction) : isTextInLine(area, selection))) return
    if (isCaret && amount) selection.modify('extend', direction, amount === 'word' ? 'word' : 'lineboundary')
    document.execCommand(selection.isCollapsed && key === 'delete' ? 'forwardDelete' : 'delete')
    return false
  })
}
