import { followPlace } from './followPlace'
import { type Place, readLetters } from './letters'
import { canChange, type Kept } from './takeContent'

/** What is selected, from where it was begun. The places of a caret are the same. */
export type Selected = [anchor: Place, focus: Place]

const isSame = (one: Place, other: Place) => one.node === other.node && one.offset === other.offset

/** The nodes from a root down to one within it. */
function wayTo(node: Node, root: Node) {
  const way: Node[] = []
  for (let each: Node | null = node; each && each !== root; each = each.parentNode) way.unshift(each)
  return way
}

/**
 * Finds out where what is selected in a text will be in the next one: the nodes that should stay for it, and, once the text
 * has become the next one, the places.
 */
export function followSelection(area: Node, next: Node, [anchor, focus]: Selected, isTyping: boolean) {
  const [old, later] = [readLetters(area), readLetters(next)]
  /** Nobody goes on in the last cell who has paused at the end of the text. */
  const isEndOpen = (next.lastChild as Element | null)?.nodeName !== 'TABLE'
  const [from, to] = [anchor, focus].map(old.countBefore) as [number, number]
  const follow = (place: Place, count: number, isStart: boolean) => {
    const mark = from !== to ? (isStart ? 'start' : 'end') : isTyping || !isEndOpen ? 'typing' : 'pausing'
    return later.findPlace(followPlace(old.letters, later.letters, count, mark), place, area)
  }
  const nextFocus = follow(focus, to, to < from)
  const nextAnchor = isSame(anchor, focus) ? nextFocus : follow(anchor, from, from < to)

  const pairs = new Map<Node, Node>()
  const way = wayTo(nextFocus.node, next)
  for (const [at, node] of wayTo(focus.node, area).entries()) {
    const partner = way[at]
    if (!partner || !canChange(node, partner)) break
    pairs.set(node, partner)
  }
  const kept: Kept = { pairs, at: focus.offset, nextAt: nextFocus.offset }

  const ways = [nextAnchor, nextFocus].map(({ node }) =>
    wayTo(node, next).map((each) => [...each.parentNode!.childNodes].indexOf(each as ChildNode)),
  )
  const getSelected = () =>
    [nextAnchor, nextFocus].map(({ offset }, end) => ({
      node: ways[end]!.reduce<Node>((node, at) => node.childNodes[at]!, area),
      offset,
    })) as Selected
  return { kept, getSelected }
}
