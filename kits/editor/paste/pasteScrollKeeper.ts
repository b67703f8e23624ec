import type { EditorEngine } from '../engine/EditorEngine'

/** The nearest element around the text that scrolls, but for the editor itself. */
function scrollParentOf(node: HTMLElement | null): HTMLElement | undefined {
  if (!node) return undefined
  const scrolls = node.scrollHeight - node.clientHeight > 2 && !node.matches('.rich-text-editor-wrapper')
  return scrolls ? node : scrollParentOf(node.parentElement)
}
const topOf = ({ area }: EditorEngine) => scrollParentOf(area)?.getBoundingClientRect().top

let top: number | undefined

/** Takes a page back to the editor that a paste has moved away from it. */
export const pasteScrollKeeper = {
  beforePaste(editor: EditorEngine) {
    top = topOf(editor)
  },
  afterPaste(editor: EditorEngine) {
    if (topOf(editor) !== top) editor.area.scrollIntoView({ behavior: 'instant', block: 'nearest' })
  },
}
