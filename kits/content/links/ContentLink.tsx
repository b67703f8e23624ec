import type { Element } from 'html-react-parser'
import type { InlineAttachment } from '../ContentRendererOptions'

export interface ContentLinkProps {
  url?: string
  /** What to show for an address found in the text. */
  text?: string
  /** The anchor, where the link was one. */
  node?: Element
  keepLinkStyle?: boolean
  inlineAttachments?: InlineAttachment[]
  ssr?: boolean
}

/** A link within a text: to the tenant's own pages, or out. */
export const ContentLink = ({ url, text }: ContentLinkProps) => <a href={url}>{text || url}</a>
