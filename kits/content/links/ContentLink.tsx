import type { Element } from 'html-react-parser'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import type { ComponentType } from 'react'
import type { InlineAttachment } from '../ContentRendererOptions'
import { useHTMLContentContext } from '../HTMLContentContext'
import { ExternalAnchorLink, ExternalTextLink } from './ExternalLinks'
import { InternalLinkChip, type InternalLinkChipProps } from './InternalLinkChip'
import { internalLinkChipMap } from './linkChips'
import { outsideLink } from './outsideLink'
import { type InternalLink, resolveLink } from './resolveLink'

/** Anchors show what they hold, so nobody need ask what the page is called. */
function chipFor({ kind }: InternalLink, node?: Element) {
  const isKnown = !node && Object.hasOwn(internalLinkChipMap, kind)
  const Chip = isKnown ? internalLinkChipMap[kind as keyof typeof internalLinkChipMap] : InternalLinkChip
  // Each kind has ids of its own shape, which the types can't follow from here.
  return Chip as ComponentType<InternalLinkChipProps & Pick<InternalLink, 'id'>>
}

export interface ContentLinkProps {
  url?: string
  /** What to show for an address found in the text. */
  text?: string
  /** The anchor, where the link was one. */
  node?: Element
  /** Anchors keep what they hold in any case. */
  keepLinkStyle?: boolean
  inlineAttachments?: InlineAttachment[]
  ssr?: boolean
}

/** A link that always leads out of the client. */
export function OutsideLink({ url, text, node, inlineAttachments, ssr }: ContentLinkProps) {
  const link = outsideLink(url)
  if (node) return <ExternalAnchorLink {...link} node={node} inlineAttachments={inlineAttachments} />
  return <ExternalTextLink {...link} text={text} ssr={ssr} />
}

/** A link within a text: to the tenant's own pages, or out. One that can't be drawn leaves the text around it alone. */
export function ContentLink(props: ContentLinkProps) {
  const { url, node, ssr } = props
  const { appDomainName } = useHTMLContentContext()
  const internal = resolveLink(url, appDomainName)
  const Chip = internal && chipFor(internal, node)
  return (
    <ErrorBoundary resetKey={url}>
      {Chip ? <Chip {...internal} node={node} ssr={ssr} /> : <OutsideLink {...props} />}
    </ErrorBoundary>
  )
}
