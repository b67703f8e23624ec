import { differentPart } from '../differentPart'

/** Frames would count another address as a page to go back to. */
const canChange = (node: Node, { nodeName }: Node) => node.nodeName === nodeName && nodeName !== 'IFRAME'

const isAlike = (one: Node | undefined, other: Node | undefined) => !!one && !!other && one.isEqualNode(other)

function takeAttributes(now: Element, next: Element) {
  for (const { name } of [...now.attributes]) if (!next.hasAttribute(name)) now.removeAttribute(name)
  for (const attribute of next.attributes)
    if (now.getAttribute(attribute.name) !== attribute.value) now.setAttributeNode(attribute.cloneNode() as Attr)
}

/** Gives a node the content of another one. What they have alike stays, and with it the caret and what has loaded. */
export function takeContent(now: Node, next: Node) {
  const old = [...now.childNodes]
  const fresh = [...next.childNodes]
  while (isAlike(old[0], fresh[0])) {
    old.shift()
    fresh.shift()
  }
  let behind: Node | null = null
  while (isAlike(old.at(-1), fresh.at(-1))) {
    behind = old.pop()!
    fresh.pop()
  }
  if (old.length === fresh.length && old.every((node, at) => canChange(node, fresh[at]!))) {
    for (const [at, node] of old.entries())
      if (node instanceof CharacterData) {
        const { from, to, insert } = differentPart(node.data, (fresh[at] as CharacterData).data)
        node.replaceData(from, to - from, insert)
      } else {
        takeAttributes(node as Element, fresh[at] as Element)
        takeContent(node, fresh[at]!)
      }
    return
  }
  for (const node of old) now.removeChild(node)
  for (const node of fresh) now.insertBefore(document.importNode(node, true), behind)
}
