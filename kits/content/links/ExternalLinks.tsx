import { faExternalLinkAlt } from '@fortawesome/free-solid-svg-icons/faExternalLinkAlt'
import type { Element } from 'html-react-parser'
import { inkOf, styled, T5 } from 'kits/settings-theme/themeIndex'
import type { MouseEventHandler } from 'react'
import type { InlineAttachment } from '../ContentRendererOptions'
import { convertChildren } from '../convertChildren'
import { storedLook } from './linkParts'

interface ExternalLinkProps {
  url?: string
  onClick: MouseEventHandler
}

const [width, height, , , path] = faExternalLinkAlt.icon
const markOf = (color: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><path fill="${color}" d="${path}"/></svg>`

const TextLink = styled(T5)(({ theme: { color } }) => ({
  display: 'inline',
  '&&': { color: inkOf(color.derivedSecondary, color) }, // over that of a text's own links
  textDecoration: 'none',
  cursor: 'pointer',
  // A background stands at the end of the last line, also where the address is broken into several.
  '&.has-mark': {
    paddingRight: '1rem',
    background: `url("data:image/svg+xml,${encodeURIComponent(markOf(color.neutral[400]))}") right 0.2rem top / 0.7rem no-repeat`,
  },
}))

interface ExternalTextLinkProps extends ExternalLinkProps {
  text?: string
  ssr?: boolean
}

/** An address found in the text. */
export const ExternalTextLink = ({ url, text, ssr, onClick }: ExternalTextLinkProps) => (
  <TextLink as="a" {...{ href: url }} onClick={onClick} className={ssr ? undefined : 'has-mark'}>
    {text}
  </TextLink>
)

interface ExternalAnchorLinkProps extends ExternalLinkProps {
  node: Element
  inlineAttachments?: InlineAttachment[]
}

/** An anchor of the stored text. */
export const ExternalAnchorLink = ({ url, node, inlineAttachments, onClick }: ExternalAnchorLinkProps) => (
  <a {...storedLook(node)} href={url} onClick={onClick}>
    {convertChildren(node, inlineAttachments)}
  </a>
)
