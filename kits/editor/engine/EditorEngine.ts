import type { EditorConfig } from '../config/buildEditorConfig'
import type { NewAddresses } from '../imageAddresses'

/** What the kit asks of the rich-text component. Nothing outside this folder knows which component it is. */
export interface EditorEngine {
  /** Toolbar and text. */
  readonly box: HTMLElement
  /** What members write in. */
  readonly area: HTMLElement
  getHTML: () => string
  /** Reports at once what was typed last; the component gathers changes for a moment. */
  report: () => void
  /** Shows another text without reporting it. The caret stays where the text does. */
  setHTML: (html: string) => void
  /** Shows images from elsewhere, or takes them out, also in what can be undone. It is no step of its own. */
  exchangeImages: (addresses: NewAddresses) => void
  /** Empties the text and forgets what could be undone. */
  reset: () => void
  /** In place of what the range or the selection spans, as one step to undo; the caret comes after it. */
  insertHTML: (html: string, range?: Range) => void
  /** Shows image files from where they are, and tells the owner, who stores them. */
  insertImageFiles: (files: File[]) => void
  /** Has `change` alter the nodes of the area as one step to undo, and reports the result. */
  edit: (change: () => void) => void
  /** Within `edit`. Halves of blocks that are left grow together. */
  deleteSelection: () => void
  /** Takes out what is selected as the keys do. What is written next belongs to the same step to undo, unless `edit` ends it. */
  cutSelection: () => void
  focus: () => void
  /** There members go on who have changed the text elsewhere, as in full screen. */
  moveCaretToEnd: () => void
  /** Puts the caret where something was dropped. */
  placeCaret: (point: { clientX: number; clientY: number }) => void
  /** The innermost block around the caret: a paragraph, an item, a cell, a `pre`… */
  blockAtCaret: () => HTMLElement | undefined
  /** What stands before the caret in its line; nothing while text is selected. */
  textBeforeCaret: () => string
  /** Spans the last letters before the caret, for `insertHTML`; at most those of `textBeforeCaret`. */
  rangeBeforeCaret: (length: number) => Range | undefined
  /** Shows the toolbar of another configuration; text, caret and history stay. */
  setToolbar: (config: EditorConfig) => void
  destroy: () => void
}
