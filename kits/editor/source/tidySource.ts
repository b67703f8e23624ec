import { htmlLanguage } from '@codemirror/lang-html'
import { ChangeSet, Text } from '@codemirror/state'
import { sortBy } from 'es-toolkit'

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

interface Part {
  from: number
  to: number
  /** Takes its place. */
  insert: string
}

/** The parts come in their order. One by one, a long line would be copied with each of them. */
function replaceParts(text: string, parts: Part[]) {
  let end = 0
  const pieces = parts.map(({ from, to, insert }) => {
    const before = text.slice(end, from)
    end = to
    return before + insert
  })
  return pieces.join('') + text.slice(end)
}

/** Finds the white space between lines. */
function findBreaks(html: string) {
  const breaks = new Map<number, Part>()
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
  return sortBy([...breaks.values()], ['from'])
}

/**
 * HTML with each block on lines of its own, for whoever reads the code. What is stored keeps its white space, but for where
 * the tags around it are edited: there it may be seen by now.
 */
export function tidySource(html: string) {
  const stored = html.replace(/\r\n?/g, '\n')
  const breaks = findBreaks(stored)
  const shown = replaceParts(stored, breaks)
  let growth = 0
  /** The way back, in what is shown. */
  const gaps = breaks.map(({ from, to, insert }): Part => {
    const start = from + growth
    growth += insert.length - (to - from)
    return { from: start, to: start + insert.length, insert: stored.slice(from, to) }
  })
  const text = Text.of(shown.split('\n'))
  let edits = ChangeSet.empty(text.length)

  const isEditedAround = ({ from, to }: Part) =>
    edits.touchesRange(
      shown[from - 1] === '>' ? shown.lastIndexOf('<', from - 1) + 1 : from,
      shown[to] === '<' ? shown.indexOf('>', to) : to,
    )
  let current = stored
  return {
    shown,
    edit(changes: ChangeSet) {
      edits = edits.compose(changes)
      const kept = gaps
        .filter((gap) => !isEditedAround(gap))
        .map(({ from, to, insert }) => ({ from: edits.mapPos(from), to: edits.mapPos(to), insert }))
      current = replaceParts(edits.apply(text).toString(), kept)
    },
    /** As it is to be stored. */
    getHTML: () => current,
  }
}
