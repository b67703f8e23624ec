import { differentPart } from '../differentPart'

const addressOf = (node: Node) => (node instanceof Element ? node.getAttribute('src') : null)

/** An image with another address is another image, and frames would count it as a page to go back to. */
const canChange = (node: Node, next: Node) => node.nodeName === next.nodeName && addressOf(node) === addressOf(next)

const isAlike = (one: Node | undefined, other: Node | undefined) => !!one && !!other && one.isEqualNode(other)

/**
 * Who writes behind the changed part stays behind it; browsers put the caret before. What is only added there may have been
 * put before the word that is being written: it can begin with the same letters.
 */
function takeText(now: CharacterData, next: CharacterData) {
  const { from, to, insert } = differentPart(now.data, next.data)
  const caret = document.getSelection()
  const isBehind = caret?.isCollapsed && caret.anchorNode === now && caret.anchorOffset === to
  now.replaceData(from, to - from, insert)
  // Moving the caret of a text without the focus would give it the focus.
  if (isBehind && now.parentElement?.closest(':focus')) caret.collapse(now, from + insert.length)
}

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
  for (const [at, node] of fresh.entries()) {
    const place = old[at]
    if (!place || !canChange(place, node)) now.insertBefore(document.importNode(node, true), place ?? behind)
    else if (place instanceof CharacterData) takeText(place, node as CharacterData)
    else {
      takeAttributes(place as Element, node as Element)
      takeContent(place, node)
    }
  }
  for (const [at, node] of old.entries()) if (!fresh[at] || !canChange(node, fresh[at])) now.removeChild(node)
}
