import { expect, test } from 'vitest'
import { isEmpty, isPlain, toEditorHTML, toHTML, toPlainText } from './messageText'

test.each([
  ['if a <b then\nc & "d"', 'if a &lt;b then\nc &amp; "d"', 'if a &lt;b then<br>c &amp; "d"'],
  ['<name>', '&lt;name&gt;', '&lt;name&gt;'],
  ['one\n\n  &lt;three', 'one\n\n  &amp;lt;three', 'one<br><br>  &amp;lt;three'],
])('%j is sent and edited as it was typed', (text, html, inEditor) => {
  expect(toHTML(text)).toBe(html)
  expect(toPlainText(html)).toBe(text)
  expect(toEditorHTML(html)).toBe(inEditor)
  expect(toPlainText(inEditor)).toBe(text)
})

test.each([
  ['  <p>x</p>  ', 'x'],
  ['<p>a</p><p><br></p><p>b<br></p>\n<p>c<br>d</p>', 'a\n\nb\nc\nd'],
  ['<p>an <strong>x</strong> <a href="/y">y</a></p><ul>\n<li>1</li>\n<li>2</li></ul>3', 'an x y\n1\n2\n3'],
  ['<p>hi <span class="fr-tribute">\n\t@ada\n\t</span>&nbsp;!</p>', 'hi @ada\u00A0!'],
  ['<pre>if\n  x\n</pre>', 'if\n  x'],
  ['<p><br></p>', ''],
])('%j keeps only its words and lines as plain text', (html, text) => {
  expect(toPlainText(html)).toBe(text)
})

test('a line or a word that is only about to begin is there in the editor, too', () => {
  expect(toEditorHTML('one\n')).toBe('one<br><br>')
  expect(toEditorHTML('one \ntwo ')).toBe('one&nbsp;<br>two&nbsp;')
  expect(toEditorHTML('<p><b>one</b> two </p>')).toBe('<p><b>one</b> two&nbsp;</p>')
})

test('the editor gets formatted text as it is, with the line breaks that readers see', () => {
  expect(toEditorHTML('<p>a\n<b>b</b></p>\n<pre>c\nd</pre>')).toBe('<p>a<br><b>b</b></p>\n<pre>c\nd</pre>')
})

test('only what shows no word is empty', () => {
  for (const html of ['', ' \n', '<p><br></p>', '&nbsp;', '<img src="x">']) expect(isEmpty(html), html).toBe(true)
  for (const html of ['0', toHTML('<name>')]) expect(isEmpty(html), html).toBe(false)
})

test('a message is plain as long as it holds only text and lines', () => {
  for (const html of ['a\n&lt;b&gt;', '<p>a<br>b</p><p>c</p>']) expect(isPlain(html), html).toBe(true)
  for (const html of ['<p>a <b>b</b></p>', '<p style="text-align: center">a</p>', '<style>p { color: red }</style>a'])
    expect(isPlain(html), html).toBe(false)
})
