/*
 * Checks the way from editor HTML to plain CSS and back: each row is read as a style, and that
 * style must survive being shown in the editor and read again.
 */
import { expect, test } from 'vitest'
import { htmlOf, styleOf } from './styleText'

test.each([
  ['<p>color: red;</p>', 'color: red;'],
  ['<p>color:&nbsp;red; <b>width</b>: 0;</p><p>top: 0</p>', 'color: red; width: 0;\ntop: 0'],
  ['<p>color: red;</p><p><br></p><p>&nbsp; top: 0</p>', 'color: red;\n\n  top: 0'],
  ['<p>background: url(/a.png?b=1&amp;copy=2)<br>center</p>', 'background: url(/a.png?b=1&copy=2)\ncenter'],
  ['<p>content: "&lt;a&gt;"</p>', 'content: "<a>"'],
  ['', ''],
])('%s is the style %s, and shows it again', (html, style) => {
  expect(styleOf(html)).toBe(style)
  expect(styleOf(htmlOf(style))).toBe(style)
})

test('shows a style that was stored with the encoding of an editor as it was meant', () => {
  // "&amp;" ends in a semicolon and is decoded, whereas "&lt=3" has none and stays as a parameter
  // of the address.
  expect(styleOf(htmlOf('color:&nbsp;red; background: url(/a.png?b=1&amp;copy=2&lt=3)'))).toBe(
    'color: red; background: url(/a.png?b=1&copy=2&lt=3)',
  )
})
