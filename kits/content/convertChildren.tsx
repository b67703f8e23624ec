import { type DOMNode, domToReact, Element } from 'html-react-parser'
import type { InlineAttachment } from './ContentRendererOptions'
import { resolveInlineImage } from './resolveInlineImage'

/** What stands within an element of the stored text, without chips or further links. Placeholders get their pictures. */
export const convertChildren = (node: Element, inlineAttachments?: InlineAttachment[]) =>
  domToReact(node.children as DOMNode[], {
    replace: (child) =>
      child instanceof Element && child.name === 'img'
        ? resolveInlineImage({ node: child, inlineAttachments, isLinked: true })
        : undefined,
  })
