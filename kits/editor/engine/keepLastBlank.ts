import { blockAtCaret, NO_WIDTH, rangeBeforeCaret } from './caret'
import type { IJodit } from './component'

/**
 * Has Enter leave the blank at the end of a line where it is seen. Behind formatted words the browser writes one that only
 * counts between letters: who came back by Backspace would find it gone.
 */
export function keepLastBlank({ editor: area, events }: IJodit) {
  events.on('beforeEnter', () => {
    const line = blockAtCaret(area)
    const last = rangeBeforeCaret(area, 1)
    if (!line?.lastChild || line.tagName === 'PRE' || !last) return
    const { startContainer: text, startOffset: at } = last
    last.setEndAfter(line.lastChild)
    if (!(text instanceof Text) || String(last).replaceAll(NO_WIDTH, '') !== ' ') return
    text.insertData(at, '\u00A0') // before the old one, so that the caret stays behind it
    text.deleteData(at + 1, 1)
  })
}
