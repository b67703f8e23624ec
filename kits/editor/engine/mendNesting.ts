import { blockAtCaret } from './caret'
import type { IJodit } from './component'
import { APART, isEmpty, LINES, splitLine } from './splitLine'

const WITHIN_LINE = `:is(${LINES}) :is(${APART})`

function takeOutOfLines(area: HTMLElement) {
  for (let block = area.querySelector(WITHIN_LINE); block; block = area.querySelector(WITHIN_LINE)) {
    // what is left of another line, and would end this one
    if (isEmpty(block)) {
      block.replaceWith(...block.childNodes)
      continue
    }
    const behind = document.createRange()
    behind.setStartAfter(block)
    splitLine(block.parentElement!.closest(LINES)!, behind, block)
  }
}

/**
 * Has the text be what browsers read from its HTML, whatever the component's commands do. What they delete may leave a table
 * or a list within the line where it began: readers would see empty lines around it. What they format may be the columns of
 * a table, which hold no words: readers would see an empty item above it.
 */
export function mendNesting({ editor: area, events, selection }: IJodit) {
  events.on('afterCommand.nesting', () => {
    for (const columns of area.querySelectorAll(':not(table) > colgroup'))
      columns.closest('table > *')!.replaceWith(columns)
    if (!area.querySelector(WITHIN_LINE)) return
    selection.save()
    takeOutOfLines(area)
    selection.restore()
    const line = blockAtCaret(area)
    if (line && !line.firstChild) line.append(document.createElement('br')) // else nobody sees it
  })
}
