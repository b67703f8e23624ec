import { Element, Text } from 'html-react-parser'

export function readAttributes(source: globalThis.Element) {
  const attributes = Object.fromEntries(Array.from(source.attributes, ({ name, value }) => [name, value]))
  // As the browser understood it: one bad declaration doesn't cost the others. React can't set what is "!important".
  if (attributes.style) attributes.style = (source as HTMLElement).style.cssText.replaceAll(' !important', '')
  return attributes
}

/** An element and all that it holds, in the form that html-react-parser converts. */
export function readElement(source: globalThis.Element): Element {
  const children = Array.from(source.childNodes, (child) =>
    child.nodeType === Node.ELEMENT_NODE ? readElement(child as globalThis.Element) : new Text(child.textContent ?? ''),
  )
  const element = new Element(source.localName, readAttributes(source), children)
  for (const child of children) child.parent = element
  return element
}
