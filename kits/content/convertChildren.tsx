import { type DOMNode, domToReact, Element } from 'html-react-parser'
import type { InlineAttachment } from './ContentRendererOptions'
import { resolveInlineImage } from './resolveInlineImage'

/** What stands within an element of the stored text, unchanged: without chips or further links. */
export const convertChildren = (node: Element) => domToReact(node.children as DOMNode[])

/** The same with the pictures that stored placeholders stand for. */
export const convertWithInlineImages = (node: Element, inlineAttachments: InlineAttachment[]) =>
  domToReact(node.children as DOMNode[], {
    replace: (child) =>
      child instanceof Element && child.name === 'img'
        ? resolveInlineImage({ node: child, inlineAttachments })
        : undefined,
  })
