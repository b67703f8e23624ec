import { BLOCKS } from 'kits/content/blocks'
import { NO_WIDTH } from './caret'
import { LINE, THING } from './followPlace'

const THINGS = 'audio, canvas, hr, iframe, img, input, svg, video'

export interface Place {
  node: Node
  offset: number
}

/** Such a line break only holds its line open. */
const isLastInBlock = (br: Element) => !br.nextSibling && !!br.parentElement?.matches(BLOCKS)

/** Lists and tables hold lines, and are none. */
const isLine = (node: Node) => node instanceof Element && node.matches(BLOCKS) && !node.matches('dl, ol, table, ul')

const signOf = (element: Element) => {
  if (isLine(element)) return LINE
  if (element.nodeName === 'BR') return isLastInBlock(element) ? '' : LINE
  return element.matches(THINGS) ? THING : ''
}
const seenIn = (text: string) => text.replaceAll(NO_WIDTH, '').replace(/\s/g, ' ')

/** Of the elements from a place up to the text's root. */
const namesAround = (node: Node, root: Node) => {
  const names: string[] = []
  let each = node instanceof CharacterData ? node.parentNode : node
  for (; each && each !== root; each = each.parentNode) names.push(each.nodeName)
  return names.join()
}

/** What is seen of a text as one string, in which a caret has its place. */
export function readLetters(root: Node) {
  let letters = ''
  const starts = new Map<Node, number>()
  const ends = new Map<Node, number>()
  const read = (node: Node) => {
    starts.set(node, letters.length)
    if (node instanceof CharacterData) letters += node.nodeType === Node.TEXT_NODE ? seenIn(node.data) : ''
    else if (node !== root) letters += signOf(node as Element)
    node.childNodes.forEach(read)
    ends.set(node, letters.length)
  }
  read(root)

  return {
    letters,
    countBefore({ node, offset }: Place) {
      if (node instanceof CharacterData) return starts.get(node)! + seenIn(node.data.slice(0, offset)).length
      const child = node.childNodes[offset]
      return child ? starts.get(child)! : ends.get(node)!
    },
    /** Where so many letters stand before the caret; best within the same elements as another place. */
    findPlace(count: number, like: Place, likeRoot: Node): Place {
      const around = namesAround(like.node, likeRoot)
      let found: Place | undefined
      for (const [node, start] of starts) {
        const end = ends.get(node)!
        if (start > count) break
        if (end < count) continue
        if (node instanceof Text) {
          const place = { node, offset: count - start }
          if (namesAround(node, root) === around) return place
          if (!(found?.node instanceof Text)) found = place
        } else if (!(found?.node instanceof Text)) {
          const isInside = (node.firstChild ? starts.get(node.firstChild) : end) === count
          if (isInside && isLine(node)) found = { node, offset: 0 }
          else if (end === count && end > start && !node.firstChild)
            found = { node: node.parentNode!, offset: [...node.parentNode!.childNodes].indexOf(node as ChildNode) + 1 }
        }
      }
      if (!found && count < letters.length) return this.findPlace(count + 1, like, likeRoot)
      return found ?? { node: root, offset: root.childNodes.length }
    },
  }
}
