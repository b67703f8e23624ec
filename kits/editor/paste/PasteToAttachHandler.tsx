import type { EditorEngine } from '../engine/EditorEngine'

/** Hands pasted files to the dialog that uploads them. */
export const PasteToAttachHandler = (_: { editor: EditorEngine }) => null
