import { htmlLanguage } from '@codemirror/lang-html'
import { ChangeSet, Text } from '@codemirror/state'

type SyntaxNode = ReturnType<typeof htmlLanguage.parser.parse>['topNode']

/** These begin and end lines of their own: nobody sees white space at their edges. */
const blocks = new Set(
  `address article aside blockquote body caption center col colgroup dd details dialog div dl dt fieldset figcaption
  figure footer form h1 h2 h3 h4 h5 h6 head header hr html li main menu nav ol p pre section summary table tbody td tfoot
  th thead tr ul`.split(/\s+/),
)
/** An empty line before them parts them from what they follow. */
const parted = new Set('p h1 h2 h3 h4 h5 h6 blockquote pre ul ol table dl'.split(' '))
/** By such a style an element may stand within a line, or show its white space. */
const ownLayout = /display|white-space/i

/** Finds the white space between lines, by where it begins, with what takes its place. */
function findBreaks(html: string) {
  const breaks = new Map<number, { from: number; to: number; insert: string }>()
  const breakAt = (place: number, depth: number, isParted = false) => {
    let [from, to] = [place, place]
    while (/[ \t\n\f]/.test(html.charAt(from - 1))) from--
    while (/[ \t\n\f]/.test(html.charAt(to))) to++
    if (from) breaks.set(from, { from, to, insert: (isParted ? '\n\n' : '\n') + '\t'.repeat(depth) })
  }
  /** Whether there are blocks within. What a later call says about the same place holds. */
  function breakLinesIn(parent: SyntaxNode, depth: number, isHead = false): boolean {
    let hasBlocks = false
    for (const element of parent.getChildren('Element')) {
      const tag = element.firstChild!
      if (ownLayout.test(html.slice(tag.from, tag.to))) continue
      const nameNode = tag.getChild('TagName')
      const name = nameNode ? html.slice(nameNode.from, nameNode.to).toLowerCase() : ''
      const isBlock = isHead || blocks.has(name)
      if (isBlock) breakAt(element.from, depth, parted.has(name))
      const holdsBlocks = name !== 'pre' && breakLinesIn(element, isBlock ? depth + 1 : depth, name === 'head')
      if (isBlock && holdsBlocks) {
        breakAt(tag.to, depth + 1)
        const end = element.getChild('CloseTag')
        if (end) breakAt(end.from, depth)
      }
      if (isBlock) breakAt(element.to, depth)
      hasBlocks ||= isBlock || holdsBlocks
    }
    return hasBlocks
  }
  breakLinesIn(htmlLanguage.parser.parse(html).topNode, 0)
  breakAt(html.length, 0)
  return [...breaks.values()]
}

/**
 * HTML with each block on lines of its own, for whoever reads the code. What is stored keeps its white space, but for where
 * the tags around it are edited: there it may be seen by now.
 */
export function tidySource(html: string) {
  const stored = Text.of(html.split(/\r\n?|\n/))
  const tidying = ChangeSet.of(findBreaks(stored.toString()), stored.length)
  const text = tidying.apply(stored)
  const shown = text.toString()
  let edits = ChangeSet.empty(text.length)

  const isEditedAround = (from: number, to: number) =>
    edits.touchesRange(
      shown[from - 1] === '>' ? shown.lastIndexOf('<', from - 1) + 1 : from,
      shown[to] === '<' ? shown.indexOf('>', to) : to,
    )
  return {
    shown,
    edit(changes: ChangeSet) {
      edits = edits.compose(changes)
    },
    /** As it is to be stored. */
    getHTML() {
      const kept: { from: number; to: number; insert: Text }[] = []
      tidying.iterChanges((fromStored, toStored, from, to) => {
        if (!isEditedAround(from, to)) kept.push({ from, to, insert: stored.slice(fromStored, toStored) })
      })
      const back = ChangeSet.of(kept, text.length)
      return edits.map(back).apply(back.apply(text)).toString()
    },
  }
}
