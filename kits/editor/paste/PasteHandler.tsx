/*
 * Takes over paste, drop, copy and cut in the editor's text area and renders nothing itself. Paste
 * and drop both end in `insert`, which reads the transfer, puts in image files or else HTML, and
 * reports what was lost. Copy and cut share one handler that writes the selection to the
 * clipboard.
 */
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useRef } from 'react'
import type { EditorConfig } from '../config/buildEditorConfig'
import { showCaret } from '../engine/caret'
import type { EditorEngine } from '../engine/EditorEngine'
import { useCapturedEvent } from '../useCapturedEvent'
import { findLoss } from './findLoss'
import { insertPasted } from './insertPasted'
import { copySelection } from './ownCopy'
import { pasteScrollKeeper } from './pasteScrollKeeper'
import { readTransfer } from './readTransfer'

interface PasteHandlerProps {
  editor: EditorEngine
  config: EditorConfig
}

/** Puts into the text, cleaned, what is pasted or dropped there. */
export function PasteHandler({ editor, config }: PasteHandlerProps) {
  const { area } = editor
  const { enqueueError } = useErrorSnackbar()
  const insertHTML = (html: string, isFromElsewhere: boolean) => {
    if (html.includes(' src="blob:')) config.events.onBeforePasteUpload?.()
    // Remembers the elements, not their number: with two images before and three after, only the
    // new one is reported.
    const before = new Set(area.querySelectorAll('img'))
    insertPasted(editor, html, isFromElsewhere)
    const images = [...area.querySelectorAll('img')].filter((image) => !before.has(image))
    if (images.length) config.events.onImageInsert?.(images)
  }
  const insert = (data: DataTransfer) => {
    // Has to run before the text changes; `afterPaste` is its counterpart once everything is in.
    pasteScrollKeeper.beforePaste(editor)
    const { images, html, isFromElsewhere } = readTransfer(data, config)
    // Image files win: HTML that comes along with them is not inserted.
    if (images.length) editor.insertImageFiles(images)
    else if (html) insertHTML(html, isFromElsewhere)
    const loss = findLoss(data, config, !!html)
    if (loss) enqueueError(loss)
    pasteScrollKeeper.afterPaste(editor)
    showCaret()
  }

  useCapturedEvent(area, 'paste', ({ clipboardData }) => {
    if (clipboardData) insert(clipboardData)
    return !!clipboardData
  })

  const isDragging = useRef(false)
  const noteDrag = ({ type }: DragEvent) => {
    isDragging.current = type === 'dragstart'
    return false
  }
  useCapturedEvent(area, 'dragstart', noteDrag)
  useCapturedEvent(area, 'dragend', noteDrag)
  useCapturedEvent(area, 'drop', (event) => {
    // Read before the reset, as the drop comes before `dragend`.
    const isOwn = isDragging.current
    isDragging.current = false
    if (!event.dataTransfer || isOwn) return false // the component itself moves parts of its text
    // Moves the caret to the drop point first, because the content is inserted there.
    editor.placeCaret(event)
    insert(event.dataTransfer)
    return true // the page would make way for a dropped file
  })

  const copy = ({ type, clipboardData }: ClipboardEvent) => {
    // With nothing selected the event is left alone, so the clipboard keeps its content.
    if (!clipboardData || document.getSelection()!.isCollapsed) return false
    copySelection(area, clipboardData)
    // Only after copying, since cutting removes the selection that is copied.
    if (type === 'cut') editor.edit(editor.cutSelection)
    return true
  }
  useCapturedEvent(area, 'copy', copy)
  useCapturedEvent(area, 'cut', copy)
  return null
}
