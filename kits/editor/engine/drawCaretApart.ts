import { blockBesideCaret } from './caret'
import type { IJodit } from './component'
import { edgeOf } from './leaveBlock'

/**
 * Tells the look of the text that the caret stands in no line, and where. Browsers draw it on the border of the table beside
 * it: nobody sees it there, or would know where their words go.
 */
export function drawCaretApart({ editor: area, events }: IJodit) {
  const draw = () => {
    const beside = blockBesideCaret(area)
    if (!beside) return area.removeAttribute('data-caret-apart')
    const { block, isBehind } = beside
    area.dataset.caretApart = isBehind && block === edgeOf(area, true) ? 'end' : 'between'
    const text = area.getBoundingClientRect()
    const { left, top, bottom } = block.getBoundingClientRect()
    area.style.setProperty('--caret-left', `${left - text.left - area.clientLeft + area.scrollLeft}px`)
    area.style.setProperty('--caret-top', `${(isBehind ? bottom : top) - text.top - area.clientTop + area.scrollTop}px`)
  }
  events.on(document, 'selectionchange', draw)
  new ResizeObserver(draw).observe(area) // pictures above may still load
}
