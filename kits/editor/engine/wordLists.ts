// A word processor's lists are paragraphs with a bullet as text. Both work on any document.
export { readWordListItems, wrapWordListItems } from 'jodit/esm/core/helpers/html/word-lists.js'
