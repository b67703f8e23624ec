import { differentPart } from '../differentPart'

/** Nodes that stay whatever changes around them, each with the one that it becomes. */
export interface Kept {
  pairs: Map<Node, Node>
  /** Where the caret is in the innermost one, and where it will be. */
  at: number
  nextAt: number
}

const addressOf = (node: Node) => (node instanceof Element ? node.getAttribute('src') : null)

/** An image with another address is another image, and frames would count it as a page to go back to. */
export const canChange = (node: Node, next: Node) =>
  node.nodeName === next.nodeName && addressOf(node) === addressOf(next)

const isAlike = (one: Node | undefined, other: Node | undefined) => !!one && !!other && one.isEqualNode(other)

/** What begins or ends beside the new letters, such as a word that is being composed, stays whole behind them. */
function takeLetters(now: CharacterData, next: string, start = 0, end = now.length) {
  const { from, to, insert } = differentPart(now.data.slice(start, end), next)
  now.insertData(start + from, insert)
  now.deleteData(start + from + insert.length, to - from)
}

/** Behind a caret, new letters come behind it, too; before it, they come before the word that is being written. */
function takeTextAround(now: CharacterData, next: CharacterData, { at, nextAt }: Kept) {
  takeLetters(now, next.data.slice(nextAt), at)
  const { from, to, insert } = differentPart(now.data.slice(0, at), next.data.slice(0, nextAt))
  if (from < to || !insert) takeLetters(now, next.data.slice(0, nextAt), 0, at)
  else if (!from)
    now.before(insert) // a word that begins here would take it in
  else {
    const letter = now.data[from - 1]!
    now.insertData(from - 1, letter + insert)
    now.deleteData(from + insert.length, 1)
  }
}

function takeAttributes(now: Element, next: Element) {
  for (const { name } of [...now.attributes]) if (!next.hasAttribute(name)) now.removeAttribute(name)
  for (const attribute of next.attributes)
    if (now.getAttribute(attribute.name) !== attribute.value) now.setAttributeNode(attribute.cloneNode() as Attr)
}

/** Nodes that stand side by side in `parent`, before `behind`. */
function takeNodes(parent: Node, old: Node[], fresh: Node[], behind: Node | null, kept?: Kept) {
  const place = old.findIndex((node) => kept?.pairs.has(node))
  if (place >= 0) {
    const [node, next] = [old[place]!, kept!.pairs.get(old[place]!)!]
    const nextPlace = fresh.indexOf(next)
    takeNodes(parent, old.slice(place + 1), fresh.slice(nextPlace + 1), behind)
    takeNodes(parent, old.slice(0, place), fresh.slice(0, nextPlace), node)
    takeNode(node, next, kept)
    return
  }
  while (isAlike(old[0], fresh[0])) {
    old.shift()
    fresh.shift()
  }
  while (isAlike(old.at(-1), fresh.at(-1))) {
    behind = old.pop()!
    fresh.pop()
  }
  for (const [at, node] of fresh.entries()) {
    const place = old[at]
    if (!place || !canChange(place, node)) parent.insertBefore(document.importNode(node, true), place ?? behind)
    else takeNode(place, node)
  }
  for (const [at, node] of old.entries()) if (!fresh[at] || !canChange(node, fresh[at])) parent.removeChild(node)
}

function takeNode(now: Node, next: Node, kept?: Kept) {
  if (now instanceof CharacterData) {
    if (kept) takeTextAround(now, next as CharacterData, kept)
    else takeLetters(now, (next as CharacterData).data)
    return
  }
  takeAttributes(now as Element, next as Element)
  takeContent(now, next, kept)
}

/** Gives a node the content of another one. What they have alike stays, and with it what has loaded. */
export const takeContent = (now: Node, next: Node, kept?: Kept) =>
  takeNodes(now, [...now.childNodes], [...next.childNodes], null, kept)
