import { defaultTheme } from 'kits/settings-theme/themeIndex'
import { afterEach, expect, it, vi } from 'vitest'
import { buildEditorConfig, type EditorEvents, type EditorServerSettings } from '../config/buildEditorConfig'
import { createEngine } from './createEngine'
import type { EditorEngine } from './EditorEngine'

let engine: EditorEngine
afterEach(() => engine.destroy())

const configure = (events: EditorEvents = {}, size: 'small' | 'large' = 'large', settings?: EditorServerSettings) =>
  buildEditorConfig({ size, events }, settings, defaultTheme)

function start(html: string, config = configure()) {
  vi.spyOn(window, 'focus').mockReturnValue() // the component calls it, and this window has none
  const host = document.body.appendChild(document.createElement('div'))
  engine = createEngine(host, html, config)
}
const undo = () => engine.area.dispatchEvent(new KeyboardEvent('keydown', { key: 'z', ctrlKey: true, bubbles: true }))
const labels = () => [...engine.box.querySelectorAll('button')].map((button) => button.ariaLabel)

it('reports what members change, not what the owner sets', () => {
  const onChange = vi.fn()
  start('Bare <b>text</b>', configure({ onChange }))
  engine.setHTML('<p>one</p>')
  engine.report()
  expect(onChange).not.toHaveBeenCalled()
  engine.edit(() => engine.area.querySelector('p')!.append(' two'))
  expect(onChange.mock.calls).toEqual([['<p>one two</p>']])
})

it('tells of images that have gone, however they went, and not of those that the owner exchanges', () => {
  const onImageRemove = vi.fn()
  start('<p><img src="/a.png"><img src="/b.png"><img src="/c.png"></p>', configure({ onImageRemove }))
  const [first, second, third] = engine.area.querySelectorAll('img')
  second!.src = '/stored.png'
  engine.edit(() => first!.after('text'))
  engine.edit(() => first!.remove())
  engine.edit(() => third!.replaceWith(third!.cloneNode()))
  engine.setHTML('<p>new</p>')
  engine.report()
  expect(onImageRemove.mock.calls).toEqual([['/a.png']])
})

it('does not undo what was there before the member wrote anything', () => {
  const onChange = vi.fn()
  start('', configure({ onChange }))
  engine.setHTML('<p>fetched later</p>')
  undo()
  expect(engine.getHTML()).toBe('<p>fetched later</p>')
  expect(onChange).not.toHaveBeenCalled()
})

it('tells the owner of images that undoing brings back', () => {
  const onImageInsert = vi.fn()
  start('<p>one<img src="/a.png"></p>', configure({ onImageInsert }))
  engine.edit(() => engine.area.querySelector('img')!.remove())
  expect(onImageInsert).not.toHaveBeenCalled()
  undo()
  expect(engine.getHTML()).toContain('/a.png')
  expect(onImageInsert.mock.calls).toEqual([[[...engine.area.querySelectorAll('img')]]])
})

it('changes the toolbar around a text that stays, and leaves out what it does not know', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  start('<p>one</p>')
  const [line] = engine.area.children
  expect(labels()).toContain('Underline')

  const buttons = { buttons: ['bold', 'sing'], buttonsVisible: 2 }
  const settings = { allButtons: { all: buttons }, mobileButtons: { left: ['italic'], right: ['html'] } }
  engine.setToolbar(configure({}, 'large', settings))
  expect(labels()).toEqual(['Bold'])
  expect(String(warn.mock.calls)).toContain('"sing"')
  engine.setToolbar(configure({}, 'small', settings))
  expect(labels()).toEqual(['Italic', 'HTML code', 'More'])
  expect(engine.area.firstElementChild).toBe(line)
})

/** Fills the form for links and sends it. */
function link(address: string, ...toggled: string[]) {
  engine.box.querySelector<HTMLElement>('button[aria-label="Insert link"]')!.click()
  const form = document.querySelector<HTMLFormElement>('form.panel')!
  const fieldOf = (text: string) =>
    [...form.querySelectorAll('label')].find((label) => label.textContent === text)!.querySelector('input')!
  fieldOf('Address').value = address
  for (const name of toggled) fieldOf(name).click()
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
  link('/new', 'Thick')
  expect(engine.getHTML()).toContain(expected)
  link('java\tscript:alert(1)')
  expect(engine.getHTML()).toContain(expected)
})

it('keeps styles and forms of a text from reaching the page', () => {
  const html = '<style>body { color: red }</style><form><button>Go</button></form>'
  start(html)
  expect(engine.area.querySelector('style')!.sheet!.disabled).toBe(true)
  const submit = new SubmitEvent('submit', { bubbles: true, cancelable: true })
  engine.area.querySelector('form')!.dispatchEvent(submit)
  expect(submit.defaultPrevented).toBe(true)
  expect(engine.getHTML()).toBe(html)
})
