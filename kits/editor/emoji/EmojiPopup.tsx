import type { EditorEngine } from '../engine/EditorEngine'

export interface EmojiPopupProps {
  engine: EditorEngine
  /** The toolbar's button. */
  anchor: HTMLElement
  toolbarBottom: boolean
  onClose: () => void
}

/** Puts the chosen emoji at the caret. */
export const EmojiPopup = (_: EmojiPopupProps) => null
