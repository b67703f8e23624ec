/*
 * Runs deleteUnit and leaveUnit on real DOM, with "|" in the markup standing for the caret. write
 * builds an area and sets the selection where the mark was; read puts a mark back at the selection
 * and returns the markup to compare.
 */
import { afterEach, expect, test } from 'vitest'
import { deleteUnit, leaveUnit } from './deletableUnits'

/**
 * The line breaks and tabs have the caret stand inside the unit at places where nothing of it is
 * seen on one side.
 */
const mention = (text = '\n\t@ben\n\t') => `<span class="fr-deletable fr-tribute">${text}</span>`

afterEach(() => document.body.replaceChildren()) // other files share the page

/** Text with the caret at "|". */
function write(html: string) {
  document.body.innerHTML = `<div><p>${html}</p></div>`
  const area = document.body.firstElementChild as HTMLElement
  const texts = document.createNodeIterator(area, NodeFilter.SHOW_TEXT)
  for (let text = texts.nextNode() as Text | null; text; text = texts.nextNode() as Text | null) {
    const at = text.data.indexOf('|')
    if (at < 0) continue
    text.deleteData(at, 1)
    document.getSelection()!.collapse(text, at)
  }
  return area
}

/**
 * Writes into the document, so it comes last. It drops the characters that only hold the caret,
 * and shows a hard blank as "_".
 */
function read(area: HTMLElement) {
  document.getSelection()!.getRangeAt(0).insertNode(document.createTextNode('|'))
  return area.firstElementChild!.innerHTML.replaceAll('\uFEFF', '').replaceAll('&nbsp;', '_')
}

/**
 * Stands in for the engine's edit and just runs the change.
 */
const edit = (change: () => void) => change()

// A case without a result expects false, which leaves the deletion to the engine; its markup is
// not compared.
test.each([
  ['the blank behind it first', `${mention()}&nbsp;|`, 'Backspace', `${mention()}|`],
  ['then the unit', `Hi ${mention()}|`, 'Backspace', 'Hi |'],
  ['from within', `Hi ${mention('\n\t@b|en\n\t')}_`, 'Backspace', 'Hi |_'],
  ['from its unseen end', `Hi ${mention('\n\t@ben\n\t|')}_`, 'Backspace', 'Hi |_'],
  ['forwards', `Hi |${mention()}_`, 'Delete', 'Hi |_'],
  ['an emoji next to another', `${mention('😀')}|${mention('😂')}`, 'Delete', `${mention('😀')}|`],
  ['not from its unseen start', `Hi${mention('\n\t|@ben\n\t')}`, 'Backspace', undefined],
  ['not behind a letter', `${mention()}&nbsp;a|`, 'Backspace', undefined],
  ['not behind a single letter', `${mention()}a|`, 'Backspace', undefined],
  ['not before a blank', `|&nbsp;${mention()}`, 'Delete', undefined],
])('deletes a unit: %s', (_, html, key, result) => {
  const area = write(html)
  expect(deleteUnit({ area, edit }, key === 'Backspace')).toBe(!!result)
  if (result) expect(read(area)).toBe(result)
})

test.each([
  ['\n\t@b|en\n\t', `Hi ${mention()}|_`],
  ['\n\t|@ben\n\t', `Hi |${mention()}_`],
])('what is written within "%s" goes beside it', (text, result) => {
  const area = write(`Hi ${mention(text)}_`)
  leaveUnit(area)
  expect(read(area)).toBe(result)
})
