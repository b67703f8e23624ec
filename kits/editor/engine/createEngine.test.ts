/*
 * Runs the whole engine in a document and checks what its owner and its members notice: the HTML
 * it returns, the events it reports, the steps that can be undone and the place of the caret. A
 * test calls start, which fills the shared engine variable, then acts through engine methods or
 * through DOM events on its area. Changes made inside edit become steps at once, while changes
 * made straight to the DOM stand for typing that has not been noted yet. The engine is destroyed
 * after each test, so a test has to start its own.
 */
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import { afterEach, expect, it, vi } from 'vitest'
import { buildEditorConfig, type EditorEvents, type EditorServerSettings } from '../config/buildEditorConfig'
import { NO_IMAGE } from '../imageAddresses'
import { createEngine } from './createEngine'
import type { EditorEngine } from './EditorEngine'

let engine: EditorEngine
afterEach(() => engine.destroy())

const configure = (events: EditorEvents = {}, size: 'small' | 'large' = 'large', settings?: EditorServerSettings) =>
  buildEditorConfig({ size, events }, settings, defaultTheme)

/**
 * The host has to be in the document, because focus and selection work only there. Giving another
 * config replaces the default one, which has no event handlers and the large size.
 */
function start(html: string, config = configure()) {
  vi.spyOn(window, 'focus').mockReturnValue() // the component calls it, and this window has none
  const host = document.body.appendChild(document.createElement('div'))
  engine = createEngine(host, html, config)
}
/**
 * Goes through the key event that a member's Ctrl+Z would cause, so the component's own key
 * handling is tested too. With Shift it does the step again.
 */
const undo = (shiftKey = false) =>
  engine.area.dispatchEvent(new KeyboardEvent('keydown', { key: 'z', ctrlKey: true, shiftKey, bubbles: true }))
const redo = () => undo(true)
const labels = () => [...engine.box.querySelectorAll('button')].map((button) => button.ariaLabel)

it('reports what members change, not what the owner sets', () => {
  const onChange = vi.fn()
  start('Bare <b>text</b>', configure({ onChange }))
  engine.setHTML('<p>one</p>')
  // Without this call a report that is merely late would go unnoticed, and the expectation below
  // would hold for the wrong reason.
  engine.report()
  expect(onChange).not.toHaveBeenCalled()
  engine.edit(() => engine.area.querySelector('p')!.append(' two'))
  expect(onChange.mock.calls).toEqual([['<p>one two</p>']])
})

it('tells of images that have gone, however they went, and not of those that the owner exchanges', () => {
  const onImageRemove = vi.fn()
  start('<p><img src="/a.png"><img src="/b.png"><img src="/c.png"></p>', configure({ onImageRemove }))
  const [first, second, third] = engine.area.querySelectorAll('img')
  // The address changes on the element itself, outside any edit, as when an upload has got its
  // final address. No removal of /b.png may be reported for it.
  second!.src = '/stored.png'
  engine.edit(() => first!.after('text'))
  engine.edit(() => first!.remove())
  // The clone has the same address, so /c.png is still in the text although its first element has
  // gone. What counts is the address, not the element.
  engine.edit(() => third!.replaceWith(third!.cloneNode()))
  engine.setHTML('<p><img src="/d.png"></p>')
  engine.report()
  expect(onImageRemove.mock.calls).toEqual([['/a.png']])
  // Now a member's edit drops /d.png and brings /c.png back. Undoing it takes /c.png out again,
  // which is why both are reported, in that order.
  engine.edit(() => engine.area.querySelector('img')!.replaceWith(third!))
  undo()
  expect(onImageRemove.mock.calls).toEqual([['/a.png'], ['/d.png'], ['/c.png']])
})

it('does not undo what was there before the member wrote anything', () => {
  const onChange = vi.fn()
  start('', configure({ onChange }))
  // Text that the owner sets before anything was written becomes the starting point, not a step.
  // Undo therefore has nothing to go back to and must not report a change either.
  engine.setHTML('<p>fetched later</p>')
  undo()
  expect(engine.getHTML()).toBe('<p>fetched later</p>')
  expect(onChange).not.toHaveBeenCalled()
})

it('undoes the last letters before the others, however quickly', () => {
  start('<p>one</p>')
  const line = engine.area.querySelector('p')!
  engine.edit(() => line.append(' two'))
  // Appended without edit and without an event, so no step holds it when undo comes. Undo has to
  // note it first; otherwise it would go back past ' two' and leave only 'one'.
  line.append(' three')
  undo()
  expect(engine.getHTML()).toBe('<p>one two</p>')
})

it('has the caret where a step left it when that is done again', () => {
  start('<p>before after</p>')
  engine.focus()
  const words = engine.area.querySelector('p')!.firstChild as Text
  engine.edit(() => {
    // The text splits into 'before ' and 'after', and the picture and 'and ' go between them.
    // Offset 3 in the paragraph is then the place behind 'and ', so the caret stands in the
    // element and not in a text.
    const rest = words.splitText('before '.length)
    rest.before(document.createElement('img'), 'and ')
    document.getSelection()!.collapse(words.parentNode, 3)
  })
  undo()
  redo()
  // The picture adds nothing to the text before the caret, which is why 'before ' and 'and ' join
  // directly.
  expect(engine.textBeforeCaret()).toBe('before and ')
})

it("brings back the last letters that the owner's text has replaced", () => {
  start('<p>one</p>')
  engine.area.querySelector('p')!.append(' two')
  // The pending ' two' must be kept as a step before the owner's text takes its place. Undo then
  // leads to 'one two', not to 'one'.
  engine.setHTML('<p>draft</p>')
  expect(engine.getHTML()).toBe('<p>draft</p>')
  undo()
  expect(engine.getHTML()).toBe('<p>one two</p>')
})

it('exchanges the address of an image where it stands, and in what can be undone', () => {
  const onChange = vi.fn()
  start('<p>one</p>', configure({ onChange }))
  const line = engine.area.querySelector('p')!
  engine.edit(() => line.insertAdjacentHTML('beforeend', '<img src="blob:1">'))
  const image = engine.area.querySelector('img')!
  engine.edit(() => line.append(' two'))
  // Counts the reports so far, so that the exchange can be shown to add none: a new address from
  // the owner is no change by a member.
  const reports = onChange.mock.calls.length
  engine.exchangeImages(new Map([['blob:1', '/a?b=1&c=2']]))
  // The element found before the exchange must still be in the document. A new element with the
  // right address would not do.
  expect(image.isConnected && image.getAttribute('src')).toBe('/a?b=1&c=2')
  expect(onChange).toHaveBeenCalledTimes(reports)
  undo()
  // The stored step was made while the address was still blob:1, so it has to be rewritten too.
  // The ampersand shows that the new address is escaped when it goes into the HTML.
  expect(engine.getHTML()).toBe('<p>one<img src="/a?b=1&amp;c=2"></p>')
  undo()
  expect(engine.getHTML()).toBe('<p>one</p>')
})

it('takes an image out for good', () => {
  start('<p>one</p>')
  const line = engine.area.querySelector('p')!
  engine.edit(() => line.insertAdjacentHTML('beforeend', '<img src="blob:1">'))
  engine.edit(() => line.append(' two'))
  // NO_IMAGE in place of an address removes the picture from the text and from the stored steps.
  // One undo then takes away ' two' and shows no picture, though the step had one.
  engine.exchangeImages(new Map([['blob:1', NO_IMAGE]]))
  expect(engine.getHTML()).toBe('<p>one two</p>')
  undo()
  expect(engine.getHTML()).toBe('<p>one</p>')
})

it('changes of a text only what the owner has changed: the caret stays', () => {
  start('<p>one</p><p>two <b>bold</b></p>')
  engine.focus()
  const bold = engine.area.querySelector('b')!.firstChild!
  document.getSelection()!.collapse(bold, 2)
  engine.setHTML('<p>1</p><p class="a">2 <b>bolder</b></p>')
  expect(engine.getHTML()).toBe('<p>1</p><p class="a">2 <b>bolder</b></p>')
  const { anchorNode, anchorOffset } = document.getSelection()!
  // The same text node with the same offset: 'bold' grew to 'bolder' in place, so the caret behind
  // 'bo' did not have to be put back.
  expect([anchorNode, anchorOffset]).toEqual([bold, 2])

  // At the end of a word that is exchanged, the caret must come behind the whole new word, not
  // behind the 'b' that both share.
  document.getSelection()!.collapse(bold, 'bolder'.length)
  engine.setHTML('<p>1</p><p class="a">2 <b>bright</b></p>')
  expect(engine.textBeforeCaret()).toBe('2 bright')
})

/** Puts the caret at the mark. */
function placeCaret() {
  // Looks only at text nodes, so a bar that stands alone leaves an empty text with the caret at 0.
  // Without a bar the selection stays as it was.
  const texts = document.createTreeWalker(engine.area, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const text = texts.currentNode as Text
    const at = text.data.indexOf('|')
    if (at < 0) continue
    text.deleteData(at, 1)
    document.getSelection()!.collapse(text, at)
  }
}
/**
 * Writes into the text node at the caret as a browser would: letters first, then the caret behind
 * them, then the input event. The caret has to be in a text already, and no step is made through
 * edit.
 */
const type = (letters: string) => {
  const { anchorNode, anchorOffset } = document.getSelection()!
  const text = anchorNode as Text
  text.insertData(anchorOffset, letters)
  document.getSelection()!.collapse(text, anchorOffset + letters.length)
  engine.area.dispatchEvent(new InputEvent('input', { bubbles: true }))
}
const mention = '<span class="fr-deletable fr-tribute"> @eva </span>&nbsp;'

it.each([
  ['a word', '<p>one t|</p>', '<p>one two t</p>', '<p>one two t|</p>'],
  ['a word behind it', '<p>one t|</p>', '<p>one t two</p>', '<p>one t| two</p>'],
  ['another blank', '<p>one&nbsp;t|</p>', '<p>one t</p>', '<p>one t|</p>'],
  ['a mention', '<p>one t|</p>', `<p>one ${mention}two t</p>`, `<p>one ${mention}two t|</p>`],
  ['a mention behind it', '<p>one t|</p>', `<p>one t ${mention}</p>`, `<p>one t| ${mention}</p>`],
  [
    'bold words',
    '<p>one t| three</p>',
    '<p><b>one</b> t <b>two</b> three</p>',
    '<p><b>one</b> t| <b>two</b> three</p>',
  ],
  ['a link', '<p>one t|</p>', '<p>one <a href="/">two</a> t</p>', '<p>one <a href="/">two</a> t|</p>'],
  ['a line break', '<p>one t|</p>', '<p>one<br>two t</p>', '<p>one<br>two t|</p>'],
  ['paragraphs', '<p>one t|</p>', '<p>two</p><p>one</p><p>t</p>', '<p>two</p><p>one</p><p>t|</p>'],
  ['a list', '<ul><li>t|</li></ul>', '<ul><li>one</li><li>t</li></ul>', '<ul><li>one</li><li>t|</li></ul>'],
])('lets its author write on when another device adds %s', (_, html, next, expected) => {
  start(html)
  engine.focus()
  placeCaret()
  // Typing just before the owner's text arrives is what the rows are about. 'one t' becomes 'one
  // th', and those two letters must survive whatever comes in around them.
  type('h')
  const { anchorNode, anchorOffset } = document.getSelection()!
  const composed = document.createRange() // browsers keep such a one where a word is being composed
  composed.setStart(anchorNode!, anchorOffset - 2)
  composed.setEnd(anchorNode!, anchorOffset)
  // The other device's text has to contain the new letter as well, so the lone t becomes th: 'one
  // two t' arrives as 'one two th'. Word boundaries keep the t of 'two' from matching.
  engine.setHTML(next.replace(/\bt\b/, 'th'))
  // A range shrinks when its letters are taken out, even if the same ones are put back. Still
  // reading 'th' proves that they were left in place.
  expect(String(composed)).toBe('th')
  // The typed bar lands wherever the caret is, so the HTML shows its place in the comparison
  // below.
  type('|')
  expect(engine.getHTML()).toBe(expected.replace('t|', 'th|'))
})

it('has who pauses at the end go on behind what was added at another device', () => {
  start('<p>one|</p>')
  engine.focus()
  placeCaret()
  // Nothing was typed here, unlike in the rows above, where the caret stays behind the letter just
  // written. At the end of the text it moves on to the new end.
  engine.setHTML('<p>one</p><p><b>two</b></p>')
  expect(engine.textBeforeCaret()).toBe('two')
})

it.each([
  ['a line break', '<p>|<br>one</p>'],
  ['a picture', '<p>|<img src="/a.png">one</p>'],
  ['an empty line', '<p>one</p><p>|</p>'],
])('keeps the caret at %s while the text around it changes', (_, html) => {
  start(`${html}<p>two</p>`)
  engine.focus()
  placeCaret()
  // A list comes in before everything, so each offset counted from the top of the area shifts. The
  // caret must hold to its neighbours instead.
  engine.setHTML(`<ul><li>new</li></ul>${html.replace('|', '')}<p>two</p>`)
  document.getSelection()!.getRangeAt(0).insertNode(new Text('|'))
  expect(engine.getHTML()).toBe(`<ul><li>new</li></ul>${html}<p>two</p>`)
})

it.each([
  ['behind', 2],
  ['before', 1],
])('leaves alone what is composed %s a table, where no line was', (_, place) => {
  const table = '<table><tbody><tr><td>one</td></tr></tbody></table>'
  start(table.repeat(2))
  engine.focus()
  // The area has two tables as children: offset 2 is behind the last, offset 1 between them. In
  // neither place is there a paragraph to write in.
  document.getSelection()!.collapse(engine.area, place)
  engine.area.dispatchEvent(new CompositionEvent('compositionstart'))
  const composed = new Text('two')
  document.getSelection()!.getRangeAt(0).insertNode(composed)
  engine.setHTML(`<p>new</p>${engine.getHTML()}`)
  // The very text node being composed must still be there, inside a line that stands directly in
  // the area. Had it been replaced, it would have no parent.
  expect(composed.parentElement?.parentElement).toBe(engine.area)
})

it('inserts an emoji in a line of its own where the caret stands behind a table, and once more after undoing', () => {
  const table = '<table><tbody><tr><td>one</td></tr></tbody></table>'
  start(`${table}<p>two</p>`)
  engine.focus()
  document.getSelection()!.collapse(engine.area, 1)
  // The second round gives the same result only if undoing removes the new line and brings the
  // caret back behind the table.
  for (const emoji of ['😀', '🎉']) {
    engine.insertHTML(emoji)
    expect(engine.getHTML()).toBe(`${table}<p>${emoji}</p><p>two</p>`)
    undo()
  }
})

it('keeps what is selected while the text around it changes', () => {
  start('<p>one two three</p>')
  engine.focus()
  const text = engine.area.querySelector('p')!.firstChild!
  // Anchor 7 and focus 4 select 'two' from right to left, so a backward selection is covered.
  document.getSelection()!.setBaseAndExtent(text, 'one two'.length, text, 'one '.length)
  engine.setHTML('<p>one <b>new</b> two <b>new</b> three</p>')
  expect(String(document.getSelection())).toBe('two')
})

it('selects a picture that is pressed as soon as it shows, so that keys have a place to write to', () => {
  start('<p>text<img src="/a.png"></p>')
  const image = engine.area.querySelector('img')!
  image.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
  expect(document.getSelection()!.containsNode(image)).toBe(true)
})

it('changes the toolbar around a text that stays, and leaves out what it does not know', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  start('<p>one</p>')
  const [line] = engine.area.children
  expect(labels()).toContain('Underline')

  // 'sing' is no known button. It has to be named in a warning and left out while the others are
  // still built.
  const buttons = { buttons: ['bold', 'fontFamily', 'align', 'sing'], buttonsVisible: 4 }
  const settings = { allButtons: { all: buttons }, mobileButtons: { left: ['italic'], right: ['html'] } }
  engine.setToolbar(configure({}, 'large', settings))
  expect(labels()).toEqual(['Bold', 'Font family', 'Alignment'])
  expect(String(warn.mock.calls)).toContain('"sing"')
  engine.setToolbar(configure({}, 'small', settings))
  expect(labels()).toEqual(['Italic', 'HTML code', 'More'])
  // The paragraph is the same element after two rebuilds, so a change of toolbar does not touch
  // the text.
  expect(engine.area.firstElementChild).toBe(line)
})

it('takes the size of a table from the keyboard, whoever has opened the menu', () => {
  start('<p>one</p>')
  engine.focus()
  const press = (key: string) => {
    const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true })
    // Sent to whatever has the focus at that moment, since opening the menu and moving in it may
    // shift the focus between presses.
    document.activeElement!.dispatchEvent(event)
  }
  const { toolbarButtons } = configure()
  toolbarButtons.moreMisc!.buttonsVisible = 9
  // A new config object is needed here, because setToolbar ignores the one it already shows.
  engine.setToolbar({ ...configure(), toolbarButtons })
  engine.box.querySelector<HTMLElement>('button[aria-label="Insert table"]')!.click()
  // Two presses down, one to the right and a blank have to give two rows of two cells, not three
  // rows.
  for (const key of ['ArrowDown', 'ArrowDown', 'ArrowRight', ' ']) press(key)
  expect([...engine.area.querySelectorAll('tr')].map(({ cells }) => cells.length)).toEqual([2, 2])
})

/** Fills the form for links and sends it. */
function link(address: string, ...toggled: string[]) {
  engine.box.querySelector<HTMLElement>('button[aria-label="Insert link"]')!.click()
  const form = document.querySelector<HTMLFormElement>('form.panel')!
  const fieldOf = (text: string) =>
    [...form.querySelectorAll('label')].find((label) => label.textContent === text)!.querySelector('input')!
  fieldOf('Address').value = address
  for (const name of toggled) fieldOf(name).click()
  // Unlike submit, requestSubmit fires the submit event, which a handler on the form needs in
  // order to run.
  form.requestSubmit()
}

it.each([
  ['changes a link, but for what it does not offer', 'a', '<a class="own" id="x" href="/new"><b>one</b></a>'],
  ['links a picture', 'img', '<a href="/new" class="fr-strong"><img src="/a.png"></a>'],
])('%s', (_, selector, expected) => {
  start('<p><a class="fr-strong own" id="x" href="/old"><b>one</b></a><img src="/a.png"></p>')
  const element = engine.area.querySelector(selector)!
  const range = document.createRange()
  range.selectNode(element)
  engine.focus()
  document.getSelection()!.removeAllRanges()
  document.getSelection()!.addRange(range)
  // 'Thick' is toggled, not set. The old link already has that class and loses it, while the
  // picture's new link gains it; the link's own class and id stay.
  link('/new', 'Thick')
  expect(engine.getHTML()).toContain(expected)
  // Browsers drop a tab inside an address, so this one would run as a script. The form has to
  // refuse it and leave the link as it was.
  link('java\tscript:alert(1)')
  expect(engine.getHTML()).toContain(expected)
})

it('keeps styles, forms and links of a text from reaching beyond it', () => {
  const sheet = 'body { color: red }'
  const html =
    `<style>${sheet}</style><style media="print" type="text/css" title="a &gt; b">${sheet}</style>` +
    `<style type="text/plain">${sheet}</style><p><svg><style>${sheet}</style><a href="/left">x</a></svg></p>` +
    '<form><button>Go</button></form>' +
    '<iframe src="https://a.example/1" title="a sandbox=" width="9"></iframe>' +
    '<iframe src="/1.pdf" sandbox="allow-forms"></iframe>' +
    '<iframe sandbox="allow-top-navigation allow-forms" src="/1.html"></iframe><iframe src="/2.html" sandbox=""></iframe>'
  start(html)
  // A style element has a sheet only while the browser applies it, so none may have one, whatever
  // its media or type and even inside an SVG.
  expect([...engine.area.querySelectorAll('style')].filter((style) => style.sheet)).toEqual([])
  // The word sandbox in the first frame's title must not be taken for the attribute. The third
  // frame keeps allow-forms but loses allow-top-navigation.
  expect(Array.from(engine.area.querySelectorAll('iframe'), (frame) => frame.getAttribute('sandbox'))).toEqual([
    expect.stringMatching(/^allow-scripts .*allow-same-origin/),
    '',
    'allow-forms',
    '',
  ])
  // Both events are cancelable, since otherwise defaultPrevented would stay false whatever the
  // engine did.
  for (const [selector, event] of [
    ['form', new SubmitEvent('submit', { bubbles: true, cancelable: true })],
    ['svg a', new MouseEvent('click', { bubbles: true, cancelable: true })],
  ] as const) {
    engine.area.querySelector(selector)!.dispatchEvent(event)
    expect(event.defaultPrevented).toBe(true)
  }
  // An edit and its undoing send the text through the history once. Afterwards the HTML must equal
  // the input to the letter, so nothing changed for display may show in it.
  engine.edit(() => engine.area.querySelector('button')!.append('!'))
  undo()
  expect(engine.getHTML()).toBe(html)
})
