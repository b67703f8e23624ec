import type { EditorEngine } from '../engine/EditorEngine'

/** Colours code that is pasted into a code block. */
export const PreBlockPasteHighlighter = (_: { editor: EditorEngine }) => null
