import { BLOCKS } from 'kits/content/blocks'

/** Where so many letters and line breaks of a text end in the editor that shows it. */
function findPlace(editor: HTMLElement, letters: number): [Node, number] | undefined {
  let left = letters
  let isLineBegun = false
  let isLineOver = false
  const nodes = document.createTreeWalker(editor, NodeFilter.SHOW_TEXT | NodeFilter.SHOW_ELEMENT)
  for (let node = nodes.nextNode(); node; node = nodes.nextNode()) {
    const isBreak = node.nodeName === 'BR'
    if (!isBreak && !(node instanceof Text)) {
      if (!isLineBegun || !(node as Element).matches(BLOCKS)) continue
      isLineBegun = false
      isLineOver = true
      continue
    }
    if (isLineOver) left--
    if (node instanceof Text && left <= node.length) return [node, left]
    if (isBreak && !left) return [node.parentNode!, [...node.parentNode!.childNodes].indexOf(node as ChildNode)]
    if (node instanceof Text) left -= node.length
    isLineBegun = !isBreak
    isLineOver = isBreak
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
