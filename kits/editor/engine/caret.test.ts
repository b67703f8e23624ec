/*
 * Checks the caret helpers against small pieces of HTML in which a bar stands for the caret. For
 * the reading helpers, draw turns the bar into a collapsed selection, and a row gives the text,
 * block and last letters expected. For putCaretAtEnd the caret starts at the front, and a bar
 * written where it ends shows the place in the HTML itself.
 */
import { afterEach, expect, it } from 'vitest'
import { blockAtCaret, putCaretAtEnd, rangeBeforeCaret, textBeforeCaret } from './caret'

afterEach(() => document.body.replaceChildren()) // other files share the page

/** Draws the text with the caret at the mark. */
function draw(html: string) {
  const area = document.createElement('div')
  area.innerHTML = html.replace('|', '<!---->')
  document.body.replaceChildren(area)
  const mark = document.createTreeWalker(area, NodeFilter.SHOW_COMMENT).nextNode() as Comment
  const caret = document.createRange()
  const before = mark.previousSibling
  // Behind letters the caret goes into their text node; elsewhere, as behind the bold name, it is
  // an offset in the parent. The helpers have to cope with both.
  if (before instanceof Text) caret.setStart(before, before.length)
  else caret.setStartBefore(mark)
  mark.remove()
  document.getSelection()!.removeAllRanges()
  document.getSelection()!.addRange(caret)
  return area
}

it.each([
  ['<p>Ask @jo|</p>', 'Ask @jo', 'P', '@jo'],
  ['<p>Ask <b>@</b>j\uFEFFo|</p>', 'Ask @jo', 'P', '@jo'],
  ['<p>one<br>@jo|<br>two</p>', '@jo', 'P', '@jo'],
  ['<ul><li>one<ul><li>two</li></ul>@jo|</li></ul>', '@jo', 'LI', '@jo'],
  ['<p>one</p>@jo|', '@jo', undefined, '@jo'],
  ['<p><b>@jo</b>|</p>', '@jo', 'P', '@jo'],
  ['<p>one</p><p>|two</p>', '', 'P', ''],
  ['<p>one<br>|</p>', '', 'P', ''],
])('finds what stands before the caret in %s', (html, text, block, lastThree) => {
  const area = draw(html)
  expect(textBeforeCaret(area)).toBe(text)
  expect(blockAtCaret(area)?.nodeName).toBe(block)
  // In the second row the range spans four characters for three letters, since the one without a
  // width is passed over but not counted.
  expect(String(rangeBeforeCaret(area, 3)).replace('\uFEFF', '')).toBe(lastThree)
})

it.each(['<ul><li>one|</li></ul>\n', '<div>one<table><tbody><tr><td>two</td></tr></tbody></table>|</div>\n'])(
  'puts the caret where somebody goes on who has %s',
  (html) => {
    const area = draw(`|${html.replace('|', '')}`)
    putCaretAtEnd(area)
    document.getSelection()!.getRangeAt(0).insertNode(new Text('|'))
    expect(area.innerHTML).toBe(html)
  },
)
