/** Has the editor go on where the first words were left: at the same letter, and scrolled as far. */
export function passCaret(words: HTMLTextAreaElement, editor: HTMLElement) {
  const { value, selectionStart, selectionEnd, scrollTop } = words
  const placeOf = (end: number): [Node, number] => {
    const lines = value.slice(0, end).split('\n')
    const line = editor.children[lines.length - 1] ?? editor
    const text = line.firstChild
    return text instanceof Text ? [text, Math.min(lines.at(-1)!.length, text.length)] : [line, 0]
  }
  // The editor puts the caret at its end when it gets the focus.
  queueMicrotask(() => {
    document.getSelection()!.setBaseAndExtent(...placeOf(selectionStart), ...placeOf(selectionEnd))
    editor.scrollTop = scrollTop
  })
}
