/** What the kit asks of the rich-text component. Nothing outside this folder knows which component it is. */
export interface EditorEngine {
  /** Toolbar and text. */
  readonly box: HTMLElement
  /** What members write in. */
  readonly area: HTMLElement
  getHTML: () => string
  /** Shows another text without reporting it. */
  setHTML: (html: string) => void
  /** Empties the text and forgets what could be undone. */
  reset: () => void
  /** In place of what the range or the selection spans, as one step to undo; the caret comes after it. */
  insertHTML: (html: string, range?: Range) => void
  /** Has `change` alter the nodes of the area as one step to undo, and reports the result. */
  edit: (change: () => void) => void
  focus: () => void
  /** Shows the toolbar of another configuration; text, caret and history stay. */
  setToolbar: (config: EditorConfig) => void
  destroy: () => void
}

import type { EditorConfig } from '../config/buildEditorConfig'
