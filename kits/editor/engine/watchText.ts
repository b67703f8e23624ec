import { sanitizeForEditing } from 'kits/content/sanitizeHTML'
import type { EditorEvents } from '../config/buildEditorConfig'
import { exchangeAddresses, type NewAddresses, NO_IMAGE } from '../imageAddresses'
import { blockBesideCaret, isCaretLost, mergeTexts, putCaretAtEnd, selectedIn } from './caret'
import type { CaretKeeper } from './caretKeeper'
import type { IJodit } from './component'
import { endStep } from './editAsStep'
import { followSelection } from './followSelection'
import { watchImages } from './images'
import { keepChips } from './keepChips'
import { keepToItself } from './keepToItself'
import { release, restrain } from './restrain'
import { takeContent } from './takeContent'

/** After that long without a letter nobody is in the middle of a word, in ms. Some look for each key. */
const TYPING_PAUSE = 2000

/** Tells the owner what members change in the text, and takes what the owner sets. */
export function watchText(editor: IJodit, caret: CaretKeeper, getEvents: () => EditorEvents) {
  const { editor: area, selection, history } = editor
  keepToItself(area)
  const chips = keepChips(area)
  const images = watchImages(area, (src) => getEvents().onImageRemove?.(src))

  let typedAt = 0
  area.addEventListener('input', () => {
    typedAt = Date.now()
  })

  /** Of images: what is undone must not bring back the old ones. */
  const exchanged: NewAddresses = new Map()
  editor.events.on('beforeSetNativeEditorValue', ({ value }: { value: string }) => {
    const isHistory = history.snapshot.isBlocked
    const next = document.implementation.createHTMLDocument().createElement('div') // there nothing loads
    next.innerHTML = isHistory ? exchangeAddresses(value, exchanged) : value
    if (!isHistory) restrain(next)
    mergeTexts(area)
    const selected = isHistory || blockBesideCaret(area) ? undefined : caret.get() // steps bring back their own
    const isTyping = document.activeElement === area && Date.now() - typedAt < TYPING_PAUSE
    const followed = selected && followSelection(area, next, selected, isTyping)
    takeContent(area, next, followed?.kept)
    mergeTexts(area)
    if (followed) caret.set(followed.getSelected())
    chips.renew()
    return true // else the component draws the whole text anew
  })
  editor.events.on('afterGetValueFromEditor', (data: { value: string }) => {
    data.value = release(data.value)
  })

  /** The component also tells of what the owner set and of what it tidied itself. Only what differs from this is news. */
  let known = ''
  const report = () => {
    chips.repair()
    const text = editor.value
    if (text === known) return
    known = text
    images.compare()
    getEvents().onChange?.(text)
  }
  const setHTML = (text: string) => {
    editor.events.off('change', report)
    endStep(editor) // undoing brings back what was typed until now
    const isUntouched = !history.canUndo()
    editor.value = sanitizeForEditing(text)
    known = editor.value
    images.renew()
    const range = selectedIn(area)
    const hasLostPlace = range?.collapsed && range.startContainer === area && !blockBesideCaret(area)
    if (hasLostPlace && document.activeElement === area) putCaretAtEnd(area) // it has gone with the old text
    editor.events.on('change', report)
    if (isUntouched) history.clear() // the stored text may come late, and nobody wants it undone
  }

  const exchangeImages = (addresses: NewAddresses) => {
    report()
    endStep(editor)
    for (const [old, next] of addresses) {
      exchanged.set(old, next).delete(next)
      for (const image of area.querySelectorAll('img')) {
        if (image.getAttribute('src') !== old) continue
        if (next === NO_IMAGE) image.remove()
        else image.setAttribute('src', next)
      }
    }
    editor.events.fire('internalUpdate') // the next one begins with the new addresses
    known = editor.value
    images.renew()
  }

  editor.events.on('afterCommand', (command: string) => {
    if (!/^(undo|redo)$/.test(command)) return
    report()
    // Steps that began while the focus was elsewhere know no caret.
    if (isCaretLost(area, selection.range)) putCaretAtEnd(area)
  })
  return { report, setHTML, exchangeImages }
}
