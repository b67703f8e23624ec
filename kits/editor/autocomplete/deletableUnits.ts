import { closest, NO_WIDTH, selectedIn } from '../engine/caret'
import type { EditorEngine } from '../engine/EditorEngine'
import { useCapturedEvent } from '../useCapturedEvent'

/** A mention, a tag or an emoji: text that comes and goes as a whole. */
const UNIT = 'span.fr-deletable'

export const unitAround = (node?: Node | null) => closest(node, UNIT)

const visible = (text: string) => text.replaceAll(NO_WIDTH, '')

function caretIn(area: HTMLElement) {
  const range = selectedIn(area)
  return range?.collapsed ? range : undefined
}

/** Whether a caret within a unit only seems to stand there: nothing of it can be seen on that side. */
function isAtEdge(caret: Range, unit: HTMLElement, side: 'start' | 'end') {
  const range = document.createRange()
  range.selectNodeContents(unit)
  if (side === 'start') range.setEnd(caret.startContainer, caret.startOffset)
  else range.setStart(caret.startContainer, caret.startOffset)
  return !visible(range.toString()).trim()
}

/** In a place of its own: the caret would slip back into the unit. */
function putCaretBeside(unit: HTMLElement, side: 'start' | 'end') {
  const place = document.createTextNode(NO_WIDTH)
  if (side === 'start') unit.before(place)
  else unit.after(place)
  document.getSelection()?.collapse(place, 1)
}

/** The unit that stands nearest to the caret on one side, and the text between them. */
function unitBeside({ startContainer, startOffset }: Range, backwards: boolean) {
  const beyond = (node: Node) => (backwards ? node.previousSibling : node.nextSibling)
  let between = ''
  let node: Node | null | undefined = startContainer.childNodes[backwards ? startOffset - 1 : startOffset]
  if (startContainer instanceof Text) {
    const { data } = startContainer
    between = visible(backwards ? data.slice(0, startOffset) : data.slice(startOffset))
    node = beyond(startContainer)
  }
  for (; node instanceof Text && between.length < 2; node = beyond(node)) between += visible(node.data)
  return node instanceof HTMLElement && node.matches(UNIT) ? { unit: node, between } : undefined
}

/** Deletes what stands between the caret and a unit. */
function deleteUpTo(unit: HTMLElement, caret: Range, backwards: boolean) {
  if (backwards) caret.setStartAfter(unit)
  else caret.setEndBefore(unit)
  caret.deleteContents()
  putCaretBeside(unit, backwards ? 'end' : 'start')
}

type Deleting = Pick<EditorEngine, 'area' | 'edit'>

/** Deletes a unit beside or around the caret. What else there is to delete is left to the engine. */
export function deleteUnit({ area, edit }: Deleting, backwards: boolean, isWord = false) {
  const caret = caretIn(area)
  if (!caret) return false
  const around = unitAround(caret.startContainer)
  const near = backwards ? 'start' : 'end'
  if (around && isAtEdge(caret, around, near)) {
    putCaretBeside(around, near)
    return false
  }
  const beside = around ? { unit: around, between: '' } : unitBeside(caret, backwards)
  if (!beside) return false
  const { unit, between } = beside
  if (!between || (isWord && !between.trim()))
    edit(() => {
      if (between) deleteUpTo(unit, caret, backwards)
      putCaretBeside(unit, near)
      unit.remove()
    })
  // the blank that came with the unit goes first
  else if (backwards && /^\s$/.test(between)) edit(() => deleteUpTo(unit, caret, backwards))
  else return false
  return true
}

/**
 * Words end where a unit begins: else a part of it would be left. To WebKit the words around a unit are one with it: there
 * it goes with what stands between it and the caret, and nothing beyond it.
 */
function deleteWordUpToUnit({ area, edit }: Deleting, backwards: boolean) {
  const caret = caretIn(area)?.cloneRange()
  if (!caret) return false
  const selection = document.getSelection()!
  selection.modify('extend', backwards ? 'backward' : 'forward', 'word')
  const word = selection.getRangeAt(0)
  const units = [...area.querySelectorAll<HTMLElement>(UNIT)].filter((unit) => word.intersectsNode(unit))
  const unit = units.at(backwards ? -1 : 0)
  const isWithin = unit?.contains(selection.focusNode)
  selection.collapse(caret.startContainer, caret.startOffset)
  if (!unit) return false
  edit(() => {
    deleteUpTo(unit, caret, backwards)
    if (!isWithin) unit.remove()
  })
  return true
}

/** Lets what is written or pasted at the edge of a unit, or within it, stand beside it. Tells whether the caret had to move. */
export function leaveUnit(area: HTMLElement) {
  const caret = caretIn(area)
  if (!caret) return false
  const { startContainer, startOffset } = caret
  const unit = unitAround(startContainer)
  const next = startContainer.childNodes[startOffset]
  const isAtStart = startContainer instanceof Text && !startOffset
  const last = isAtStart ? startContainer.previousSibling : startContainer.childNodes[startOffset - 1]
  if (unit) putCaretBeside(unit, isAtEdge(caret, unit, 'start') ? 'start' : 'end')
  // the browser would write into these
  else if (next instanceof HTMLElement && next.matches(UNIT)) putCaretBeside(next, 'start')
  else if (last instanceof HTMLElement && last.matches(UNIT)) putCaretBeside(last, 'end')
  else return false
  return true
}

/** Has a selection take the whole of a unit, or nothing of it, before it goes. Tells whether there is one in it. */
function selectWholeUnits(area: HTMLElement) {
  const range = selectedIn(area)?.cloneRange()
  if (!range || range.collapsed) return false
  const [start, end] = [range.cloneRange(), range.cloneRange()]
  start.collapse(true)
  end.collapse()
  const [first, last] = [start, end].map(({ startContainer }) => unitAround(startContainer))
  if (first) range[isAtEdge(start, first, 'end') ? 'setStartAfter' : 'setStartBefore'](first)
  if (last) range[isAtEdge(end, last, 'start') ? 'setEndBefore' : 'setEndAfter'](last)
  const { startContainer, startOffset, endContainer, endOffset } = range
  if (first || last) document.getSelection()!.setBaseAndExtent(startContainer, startOffset, endContainer, endOffset)
  return !!range.cloneContents().querySelector(UNIT)
}

/** Has units written around, and deleted as one. */
export function useDeletableUnits(engine?: EditorEngine) {
  const deleteAtCaret = (backwards: boolean, isWord: boolean) =>
    deleteUnit(engine!, backwards, isWord) || (isWord && deleteWordUpToUnit(engine!, backwards))
  const prepareWriting = () => {
    selectWholeUnits(engine!.area)
    leaveUnit(engine!.area)
    return false
  }
  /** Else the browser writes within the first of them. Tells whether anything had to change. */
  const replaceUnits = () => {
    const areSelected = selectWholeUnits(engine!.area)
    if (areSelected) engine!.cutSelection()
    return leaveUnit(engine!.area) || areSelected
  }
  useCapturedEvent(engine?.box, 'keydown', ({ key, altKey, ctrlKey, metaKey, isComposing }) => {
    if (metaKey || isComposing) return false
    if (key === 'Backspace' || key === 'Delete') {
      selectWholeUnits(engine!.area)
      return deleteAtCaret(key === 'Backspace', altKey || ctrlKey)
    }
    // the keyboards of phones don't name their keys
    const isWriting = (key.length === 1 && !ctrlKey) || ['Enter', 'Process', 'Unidentified', 'Dead'].includes(key)
    return isWriting && prepareWriting()
  })
  useCapturedEvent(engine?.area, 'beforeinput', ({ inputType, data }) => {
    if (inputType === 'insertText') {
      if (!replaceUnits()) return false
      document.execCommand('insertText', false, data ?? '') // WebKit itself would write to the old place, or nothing
      return true
    }
    // on phones a deletion has no key
    const [, amount, direction] = /^delete(Content|Word)(Backward|Forward)$/.exec(inputType) ?? []
    return !!amount && deleteAtCaret(direction === 'Backward', amount === 'Word')
  })
  useCapturedEvent(engine?.area, 'compositionstart', () => {
    replaceUnits()
    return false
  })
  useCapturedEvent(engine?.box, 'paste', prepareWriting)
  useCapturedEvent(engine?.box, 'cut', prepareWriting)
}
