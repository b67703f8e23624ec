import { defaultTheme } from 'kits/settings-theme/themeIndex'
import { describe, expect, test } from 'vitest'
import { buildEditorConfig, type EditorEvents } from '../config/buildEditorConfig'
import { cleanPastedHTML } from './cleanPastedHTML'
import { findLoss } from './findLoss'
import { plainTextToHTML } from './plainTextToHTML'
import { readTransfer } from './readTransfer'

/**
 * This wrapper alone isn't taken for a word processor's: its traces, such as Mso classes, mso-
 * styles or o:p elements, have to be in the body that a row gives.
 */
const word = (body: string) =>
  `<html xmlns:o="urn:office" xmlns="http://www.w3.org/TR/REC-html40"><head><style>p.MsoNormal {margin:0}</style></head>
<body lang=EN-US><!--StartFragment-->${body}<!--EndFragment--></body></html>`
/**
 * The conditional marks around the marker parse as comments, so they go with the other comments.
 * In the row for lists, a level 2 between two of level 1 has to end up as a list within the first
 * item.
 */
const item = (marker: string, level: number, text: string) =>
  `<p class=MsoListParagraph style='text-indent:-18.0pt;mso-list:l0 level${level} lfo1'><![if !supportLists]><span style='mso-list:Ignore'>${marker}<span style='font:7.0pt "Times New Roman"'>&nbsp;&nbsp; </span></span><![endif]>${text}<o:p></o:p></p>\n`
/**
 * Without traces of a word processor the rules for pages hold: grey colours go. In the dark row
 * the channels 230, 237 and 243 lie 13 apart, under the limit of 32, while the yellow of the
 * marked word spans 255 and stays.
 */
const page = (style: string, text: string) =>
  `<meta charset='utf-8'><span style="${style}; font-family: Arial; font-size: medium; white-space: normal; display: inline !important;">${text}</span>`

// Each row hands over color and font-weight as word styles, but these count only for a word
// processor's HTML. That is why the marked word keeps its font-style although the list lacks it.
describe('of what is copied elsewhere its meaning stays', () => {
  test.each([
    [
      'a word processor',
      word(
        "<p class=MsoNormal><b><span style='font-size:14.0pt;color:red;mso-ansi-language:EN-US'>Red</span></b>\r\nand <i style='font-weight:bold'>both</i><o:p></o:p></p>",
      ),
      '<p><b><span style="color: red;">Red</span></b> and <i style="font-weight: bold;">both</i></p>',
    ],
    [
      'its lists',
      word(item('·', 1, 'one') + item('o', 2, 'inner') + item('·', 1, 'two')),
      '<ul><li>one<ul><li>inner</li></ul></li><li>two</li></ul>',
    ],
    [
      'a spreadsheet',
      `<html xmlns:x="urn:office"><style>.xl65 {mso-number-format:0}</style><body><table border=0 style='width:96pt'><!--StartFragment-->
 <col width=64><tr height=20 style='height:15.0pt'>\n  <td class=xl65 align=right x:num>1</td>\n  <td colspan=2>b</td>\n </tr><!--EndFragment--></table></body></html>`,
      '<table><colgroup><col width="64"></colgroup><tbody><tr height="20"><td align="right">1</td><td colspan="2">b</td></tr></tbody></table>',
    ],
    ['a dark page', page('color: rgb(230, 237, 243); background-color: rgb(13, 17, 23)', 'text'), 'text'],
    [
      'a marked word',
      page('color: rgb(0, 0, 0); background-color: rgb(255, 255, 0); font-style: italic', 'text'),
      '<span style="background-color: rgb(255, 255, 0); font-style: italic;">text</span>',
    ],
    [
      'a document whose wrapper is bold in name only',
      '<b style="font-weight:normal;" id="docs-1"><p dir="ltr"><span style="font-weight:700">a</span></p></b>',
      '<p><span style="font-weight: 700;">a</span></p>',
    ],
    [
      'code with its blanks',
      '<div style="color:#d4d4d4;white-space:pre"><div><span style="color:#569cd6">if</span>  x</div></div>',
      '<div><div><span style="color: rgb(86, 156, 214);">if</span>&nbsp; x</div></div>',
    ],
    [
      'a page with controls',
      '<form action="/x"><label>Name <input value="a"></label><button class="b">Send</button></form><svg><path/></svg>',
      'Name Send',
    ],
    [
      'an attack',
      '<p onclick="a()">a<script>b()</script><style>*{}</style><a href="javascript:c()">d</a><iframe srcdoc="<script>e()</script>"></iframe></p>',
      '<p>a<a>d</a></p>',
    ],
  ])('%s', (_, html, cleaned) => expect(cleanPastedHTML(html, ['color', 'font-weight'], () => true)).toBe(cleaned))

  // The second image goes because its address is refused. The first stays but loses srcset, which
  // isn't among the attributes that are kept.
  test('only wanted images come along', () => {
    const html = '<img src="https://a.example/b.png" srcset="c 2x" alt="b"><img src="file:///C:/clip.png">'
    expect(cleanPastedHTML(html, ['color', 'font-weight'], (address) => address.startsWith('https'))).toBe(
      '<img src="https://a.example/b.png" alt="b">',
    )
  })
})

// The tab becomes four blanks, of which three turn into no-break spaces and the last stays, so
// that the line can still wrap there. The carriage return and line feed together make one break,
// not two.
test('plain text keeps its lines and blanks, and is no HTML', () =>
  expect(plainTextToHTML('a <b>\r\n  b\tc')).toBe('a &lt;b&gt;<br>&nbsp; b&nbsp;&nbsp;&nbsp; c'))

describe('what an editor takes of a clipboard', () => {
  const picture = new File(['a'], 'a.png', { type: 'image/png' })
  const png = '<img src="data:image/png;base64,AA==">'
  const own = 'application/x-editor-html'
  // Nobody calls this function here: that it exists is enough for readTransfer to take files.
  const stores = { onImageInsert() {} }
  // Has just the two members that the tested code reads. As with a real DataTransfer, a type that
  // isn't there gives an empty string, which lets readTransfer go on to the next kind.
  const given = (content: Record<string, string>, files: File[]) =>
    ({ getData: (type: string) => content[type] ?? '', files }) as unknown as DataTransfer
  const configOf = (events: EditorEvents) => buildEditorConfig({ events, size: 'large' }, null, defaultTheme)
  // Boils the result down to one string for the table: the word files if there are images, or else
  // the HTML. A blob address is new each time, so only its scheme is compared.
  const take = (content: Record<string, string>, files: File[], events: EditorEvents) => {
    const { images, html } = readTransfer(given(content, files), configOf(events))
    return images.length ? 'files' : html.replace(/blob:[^"]+/, 'blob')
  }
  // The table with its picture comes as HTML because its text, 1, makes pastedFiles pass over the
  // file. The text of an editor keeps its class, line break and tab, since own HTML skips
  // cleanPastedHTML; it is still sanitized, as the forged row shows by losing its onclick.
  test.each([
    ['a picture', {}, [picture], stores, 'files'],
    ['a picture that nobody would store', {}, [picture], {}, ''],
    ['a picture of a page', { 'text/html': '<img src="https://a.example/b">' }, [picture], stores, 'files'],
    [
      'its address alone',
      { 'text/html': '<img src="https://a.example/b">' },
      [picture],
      {},
      '<img src="https://a.example/b">',
    ],
    ['a table with its picture', { 'text/html': '<b>1</b>' }, [picture], stores, '<b>1</b>'],
    ['a picture within HTML', { 'text/html': `a${png}` }, [], stores, 'a<img src="blob">'],
    ['the same for nobody', { 'text/html': `a${png}` }, [], {}, 'a'],
    ['code as plain text', { 'text/plain': '<b>' }, [], stores, '&lt;b&gt;'],
    ['a text of an editor', { [own]: '<i class="a">\n\tb</i>', 'text/html': 'b' }, [], {}, '<i class="a">\n\tb</i>'],
    ['a forged one', { [own]: '<i onclick="a()">b<img src="blob:c"></i>' }, [], {}, '<i>b</i>'],
  ])('%s', (_, content, files, events, taken) => expect(take(content, files, events)).toBe(taken))

  // Its type doesn't begin with image/, so findLoss reports it before looking at any HTML, even
  // though the picture beside it is taken.
  const plan = new File(['a'], 'plan.pdf', { type: 'application/pdf' })
  // The width stands before src on purpose of the pattern in findLoss, which has to find the
  // address behind other attributes too.
  const mail = { 'text/html': '<p>Hello<img width=9 src="cid:image001.png@01D"></p>' }
  test.each([
    ['a document beside a picture', {}, [picture, plan], stores, /Files like this/],
    ["a mail's own picture", mail, [], stores, /one by one/],
    ['a picture that is taken', { 'text/html': png }, [picture], stores, /undefined/],
    ['a picture that nobody would store', {}, [picture], {}, /by their address/],
  ])('members hear of %s if it stays behind', (_, content: Record<string, string>, files, events, loss) => {
    // Whether any HTML was taken matters to findLoss only where nobody stores files: then a text
    // that did arrive outweighs its lost picture.
    const { html } = readTransfer(given(content, files), configOf(events))
    // Where nothing is lost, String makes the word undefined of it, so one pattern per row covers
    // that case as well.
    expect(String(findLoss(given(content, files), configOf(events), !!html)?.defaultText)).toMatch(loss)
  })
})
