import { attributesToProps } from 'html-react-parser'
import type { ElementType, ReactNode } from 'react'
import { jsxs } from 'react/jsx-runtime'
import { readAttributes } from './readElement'

export interface Rules {
  /** Whether an element can stay as it is, with all that it holds. */
  isPlain: (element: Element) => boolean
  /** What stands in place of an element; nothing when it stays and only what it holds is looked at. */
  convertElement: (element: Element) => ReactNode
  convertText: (text: Text) => ReactNode[]
}

/** Where the page may hold no blanks of the source. */
const takesNoText = /^(table|thead|tbody|tfoot|tr|colgroup|select)$/

export function convertElement(element: Element, rules: Rules): ReactNode {
  const replacement = rules.convertElement(element)
  if (replacement) return replacement
  const Tag = element.localName as ElementType
  const props = attributesToProps(readAttributes(element), element.localName)
  if (Tag === 'textarea') return <Tag {...props} defaultValue={element.textContent} />
  if (!element.firstChild) return <Tag {...props} />
  // The browser reads a plain part faster than React builds it.
  if (Tag === 'style' || rules.isPlain(element))
    // biome-ignore lint/security/noDangerouslySetInnerHtml: sanitised before
    return <Tag {...props} dangerouslySetInnerHTML={{ __html: element.innerHTML }} />
  return jsxs(Tag, { ...props, children: convertChildNodes(element, rules) })
}

/** Converts sanitised HTML. Its nodes keep their order, so they need no keys. */
export const convertChildNodes = (parent: Element | DocumentFragment, rules: Rules): ReactNode[] =>
  Array.from(parent.childNodes).flatMap((node) => {
    if (node.nodeType === Node.ELEMENT_NODE) return convertElement(node as Element, rules)
    return takesNoText.test((parent as Element).localName) ? [] : rules.convertText(node as Text)
  })
