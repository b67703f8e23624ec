/*
 * Settles the white space of the texts under a root while the inline styles are still there to say
 * whether it shows. cleanPastedHTML needs it before keepStyles, which takes white-space away.
 */
import { BLOCKS } from 'kits/content/blocks'
import { plainTextToHTML } from './plainTextToHTML'

const isBlock = (node: Node | null) => node instanceof Element && node.matches(BLOCKS)

/** Blanks and line breaks look as on the page that the text comes from, also without its styles. */
export function keepBlanks(root: HTMLElement) {
  const walker = root.ownerDocument.createTreeWalker(root, NodeFilter.SHOW_TEXT)
  // Gathered first: a walk stops at a node that was taken out of the tree.
  const texts: Text[] = []
  while (walker.nextNode()) texts.push(walker.currentNode as Text)

  for (const text of texts) {
    const parent = text.parentElement!
    if (parent.closest('pre')) continue
    const rule = parent.closest('[style*=white-space]')?.getAttribute('style') ?? ''
    if (/white-space(-collapse)?:\s*(pre|break|preserve)/.test(rule)) {
      const lines = root.ownerDocument.createRange().createContextualFragment(plainTextToHTML(text.data))
      text.replaceWith(lines)
      continue
    }
    text.data = text.data.replace(/[ \t\r\n]+/g, ' ')
    const isBetweenBlocks =
      parent.matches('table, tbody, thead, tfoot, tr, ul, ol') || [text.previousSibling, text.nextSibling].some(isBlock)
    // Between blocks a blank shows nothing, but within a line it parts two words.
    if (text.data === ' ' && isBetweenBlocks) text.remove()
  }
}
