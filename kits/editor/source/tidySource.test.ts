/*
 * Checks tidySource in both directions: how HTML is laid out in lines, and what is stored once a
 * stretch of the shown text is replaced. Untouched HTML has to come back as it was.
 */
import { ChangeSet } from '@codemirror/state'
import { expect, test } from 'vitest'
import { tidySource } from './tidySource'

/**
 * The line break at the end is there because findBreaks also sets one behind the whole text.
 */
const lines = (...all: string[]) => `${all.join('\n')}\n`

test.each([
  [
    '<h1>A</h1><p>b <b>c</b><i>d</i><br>e</p>f<b>g</b>',
    lines('<h1>A</h1>', '', '<p>b <b>c</b><i>d</i><br>e</p>', 'f<b>g</b>'),
  ],
  [
    '<ul><li>a<ol><li>b</ol></ul>',
    lines('<ul>', '\t<li>', '\t\ta', '', '\t\t<ol>', '\t\t\t<li>b', '\t\t</ol>', '</ul>'),
  ],
  ['<div><pre>a\n  <b>b</b><p>c</p></pre></div>', lines('<div>', '\t<pre>a', '  <b>b</b><p>c</p></pre>', '</div>')],
  ['<p>a</p>\r\n\r\n   <div> b </div>', lines('<p>a</p>', '<div> b </div>')],
])('%j is shown line by line', (html, shown) => {
  expect(tidySource(html).shown).toBe(shown)
})

// In the third row the paragraph's tags go, so the white space around them stays as shown; without
// it the words would run together as onetwo. The gap before hr wasn't touched and closes again.
test.each([
  ['a word', '<p>one</p>  <p>two</p><p>six</p>', 'two', 'ten', '<p>one</p>  <p>ten</p><p>six</p>'],
  ['a new line', '<p>one</p><p>two</p>', '</p>\n\n<p>', '</p>\n<hr>\n<p>', '<p>one</p>\n<hr>\n<p>two</p>'],
  ['tags that parted words', '<div>one<p>two</p></div><hr>', '<p>two</p>', 'two', '<div>one\n\n\ttwo\n</div><hr>'],
  ['another tag', '<div>one<p>two</div>', '<p>', '<b>', '<div>one\n\n\t<b>two</div>'],
])('with %s edited, all else is stored as it was', (_, html, before, after, stored) => {
  const source = tidySource(html)
  expect(source.getHTML()).toBe(html)
  // Sought in what is shown, since edit takes changes to that text and not to the stored HTML.
  const from = source.shown.indexOf(before)
  const change = { from, to: from + before.length, insert: after }
  source.edit(ChangeSet.of(change, source.shown.length))
  expect(source.getHTML()).toBe(stored)
})

test('a long text that is stored in one line opens at once', { timeout: 10_000 }, () => {
  expect(tidySource('<table><tr><td>Tide <b>and</b> wind</td></tr></table>'.repeat(4000)).shown.length).toBeGreaterThan(
    2e5,
  )
})
