import { BLOCKS } from 'kits/content/blocks'
import { writtenText } from 'kits/content/writtenText'

/** Where so many letters and line breaks of a text end in the editor that shows it. */
function findPlace(editor: HTMLElement, letters: number): [Node, number] | undefined {
  let left = letters
  const nodes = document.createTreeWalker(editor, NodeFilter.SHOW_TEXT | NodeFilter.SHOW_ELEMENT)
  for (let node = nodes.nextNode(); node; node = nodes.nextNode()) {
    if (node instanceof Text) {
      const text = writtenText(node) // the source of a mention has more around its name
      if (left <= text.length) return [node, node.data.indexOf(text) + left]
      left -= text.length
    } else if (node.nodeName === 'BR') {
      if (!left) return [node.parentNode!, [...node.parentNode!.childNodes].indexOf(node as ChildNode)]
      if (node.nextSibling) left-- // the last one only keeps its line open
    } else if (node.previousSibling && (node as Element).matches(BLOCKS)) left--
  }
  return undefined
}

/** Has the editor go on where the first words were left: at the same letter, and scrolled as far. */
export function passCaret(words: HTMLTextAreaElement, editor: HTMLElement) {
  const { selectionStart, selectionEnd, scrollTop } = words
  // The editor puts the caret at its end when it gets the focus.
  queueMicrotask(() => {
    const [start, end] = [findPlace(editor, selectionStart), findPlace(editor, selectionEnd)]
    if (start && end) document.getSelection()!.setBaseAndExtent(...start, ...end)
    editor.scrollTop = scrollTop
  })
}
