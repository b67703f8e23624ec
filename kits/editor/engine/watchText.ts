import { sanitizeForEditing } from 'kits/content/sanitizeHTML'
import type { EditorEvents } from '../config/buildEditorConfig'
import { putCaretAtEnd } from './caret'
import type { IJodit } from './component'
import { watchImages } from './images'
import { keepToItself } from './keepToItself'
import { repairChips } from './repairChips'

/** Tells the owner what members change in the text, and takes what the owner sets. */
export function watchText(editor: IJodit, getEvents: () => EditorEvents) {
  const { editor: area, selection, history } = editor
  const quietStyles = keepToItself(area)
  let isUndoing = false
  const images = watchImages(area, {
    onRemove: (src) => getEvents().onImageRemove?.(src),
    onReturn: (returned) => isUndoing && getEvents().onImageInsert?.(returned), // else who inserts them tells it
  })

  /** The component also tells of what the owner set and of what it tidied itself. Only what differs from this is news. */
  let known = ''
  const report = () => {
    quietStyles()
    repairChips(area)
    const text = editor.value
    if (text === known) return
    known = text
    images.compare()
    getEvents().onChange?.(text)
  }
  const setHTML = (text: string) => {
    const isUntouched = !history.canUndo()
    editor.events.off('change', report)
    editor.value = sanitizeForEditing(text)
    quietStyles()
    known = editor.value
    images.renew()
    if (document.activeElement === area) putCaretAtEnd(area) // its place has gone with the old text
    editor.events.on('change', report)
    if (isUntouched) history.clear() // the stored text may come late, and nobody wants it undone
  }

  const isHistory = (command: string) => /^(undo|redo)$/.test(command)
  editor.events.on('beforeCommand', (command: string) => {
    isUndoing = isHistory(command)
  })
  editor.events.on('afterCommand', (command: string) => {
    if (!isHistory(command)) return
    report()
    isUndoing = false
    // Steps that began while the focus was elsewhere know no caret.
    if (selection.range.startContainer === area) putCaretAtEnd(area)
  })
  return { report, setHTML }
}
