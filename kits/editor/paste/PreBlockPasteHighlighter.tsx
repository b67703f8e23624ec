import { escape as escapeHTML } from 'es-toolkit/string'
import { putCaretAtEnd } from '../engine/caret'
import type { EditorEngine } from '../engine/EditorEngine'
import { useCapturedEvent } from '../useCapturedEvent'

/** Code as HTML, its words marked by what they are. */
async function highlight(code: string) {
  try {
    const { default: highlighter } = await import('highlight.js/lib/common')
    return highlighter.highlightAuto(code).value
  } catch {
    return escapeHTML(code)
  }
}

/** Marks the words of code that is pasted into a code block. */
export function PreBlockPasteHighlighter({ editor }: { editor: EditorEngine }) {
  const insert = (html: string, place: Range) => {
    if (!editor.area.contains(place.startContainer)) return
    editor.edit(() => {
      place.deleteContents()
      const caret = document.getSelection()!.getRangeAt(0)
      const isHere = caret.collapsed && caret.compareBoundaryPoints(Range.START_TO_START, place) === 0
      const code = place.createContextualFragment(html)
      const last = code.lastChild
      place.insertNode(code)
      if (last && isHere) putCaretAtEnd(last)
    })
  }
  useCapturedEvent(editor.box, 'paste', ({ clipboardData }) => {
    const text = clipboardData?.getData('text/plain')
    if (!text || !editor.blockAtCaret()?.closest('pre')) return false
    // The highlighter may have to be fetched first, and the member writes on meanwhile.
    const place = document.getSelection()!.getRangeAt(0).cloneRange()
    void highlight(text.replaceAll('\t', '  ')).then((html) => insert(html, place))
    return true
  })
  return null
}
