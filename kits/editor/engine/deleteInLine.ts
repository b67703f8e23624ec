import { BLOCKS } from 'kits/content/blocks'
import { blockAround, blockBesideCaret, closest, NO_WIDTH } from './caret'
import type { IJodit } from './component'
import { isEmpty } from './splitLine'

const KEY_COMMAND = /^(backspace|delete)(word|sentence)?button$/

/** Whether it is the component's command for Backspace or Delete, alone or with Control. */
export const isDeletingByKey = (command: string) => KEY_COMMAND.test(command)

const visible = (text: string | Range) => String(text).replaceAll(NO_WIDTH, '')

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
 * Whether the caret stands beside a table or the like, and nothing there goes as a whole. The letters next to it are those
 * of a cell or of another line: nobody means them.
 */
function isBesideBlock(area: HTMLElement, { anchorNode, anchorOffset }: Selection, isBack: boolean) {
  const next = anchorNode?.childNodes[isBack ? anchorOffset - 1 : anchorOffset]
  return !!blockBesideCaret(area) && !(next instanceof Element && next.matches('audio, hr, iframe, video'))
}

/** Whether a line ends at the caret, and a table comes next: its words have no place in the first cell. */
function isBeforeTable(area: HTMLElement, selection: Selection) {
  const { anchorNode, anchorOffset } = selection
  const line = blockAround(area, anchorNode)
  if (!line || isEmpty(line)) return false
  selection.modify('move', 'forward', 'character')
  const next = blockBesideCaret(area)?.block ?? selection.anchorNode
  selection.collapse(anchorNode, anchorOffset)
  const table = closest(next, 'table')
  return !!table && !table.contains(anchorNode)
}

/** Whether nothing of what is selected can be seen, as between a table and its last word. The component would fail there. */
function isNothingSeen(selection: IJodit['selection']) {
  try {
    selection.expandSelection()
    return false
  } catch {
    document.getSelection()!.collapseToEnd()
    return true
  }
}

/** Who takes the last letter of formatted text goes on in its format. Empty code would still be seen. */
function keepFormat(range: Range) {
  const format = range.startContainer.parentElement!
  if (!format.matches(`a, code, ${BLOCKS}`) && visible(range).startsWith(visible(format.textContent)))
    format.prepend(NO_WIDTH)
}

/**
 * Has the browser delete text within a line: it knows which blanks are seen, and where words end. The component, which
 * passes over blanks, takes out pictures, and joins lines, items and cells.
 */
export function deleteInLine({ editor: area, events, selection: selected }: IJodit) {
  // by its name it comes after the component's own, which empties the cells that are marked
  events.on('beforeCommand.inLine', (command: string) => {
    const [, key, amount] = KEY_COMMAND.exec(command) ?? []
    const selection = document.getSelection()!
    if (command === 'delete' && !selection.isCollapsed && isNothingSeen(selected)) return false
    if (!key || !selection.rangeCount) return
    const direction = key === 'backspace' ? 'backward' : 'forward'
    if (isBesideBlock(area, selection, key === 'backspace')) {
      selection.modify('move', direction, 'character')
      return false
    }
    const isCaret = selection.isCollapsed
    if (isCaret && key === 'delete' && isBeforeTable(area, selection)) return false
    if (!(isCaret ? isTextBeside(area, selection, direction) : isTextInLine(area, selection))) return
    if (isCaret) {
      const { anchorNode, anchorOffset } = selection
      selection.modify('extend', direction, !amount ? 'character' : amount === 'word' ? 'word' : 'lineboundary')
      keepFormat(selection.getRangeAt(0))
      if (!amount) selection.collapse(anchorNode, anchorOffset) // of some letters the browser takes the accent alone
    }
    document.execCommand(selection.isCollapsed && key === 'delete' ? 'forwardDelete' : 'delete')
    // else the browser gives what is typed next the look, not the format, of what has gone
    const { anchorNode, anchorOffset } = selection
    selection.removeAllRanges()
    selection.collapse(anchorNode, anchorOffset)
    return false
  })
}
