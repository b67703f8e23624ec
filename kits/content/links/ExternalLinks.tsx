import { faExternalLinkAlt } from '@fortawesome/free-solid-svg-icons/faExternalLinkAlt'
import type { Element } from 'html-react-parser'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T5 } from 'kits/settings-theme/themeIndex'
import type { MouseEventHandler } from 'react'
import type { InlineAttachment } from '../ContentRendererOptions'
import { convertChildren } from '../convertChildren'
import { inkOf, storedLook } from './linkParts'

interface ExternalLinkProps {
  url?: string
  onClick: MouseEventHandler
}

/** One element with styles for all of it: a long text holds hundreds. */
const TextLink = styled(T5)(({ theme: { color } }) => ({
  display: 'inline',
  '&&': { color: inkOf(color.derivedSecondary, color) }, // over that of a text's own links
  textDecoration: 'none',
  cursor: 'pointer',
  '&.has-mark': { position: 'relative', paddingRight: '1rem' },
  '.icon': { position: 'absolute', right: 0, bottom: '0.5rem', fontSize: '0.7rem', color: color.neutral[400] },
}))

interface ExternalTextLinkProps extends ExternalLinkProps {
  text?: string
  ssr?: boolean
}

/** An address found in the text. */
export const ExternalTextLink = ({ url, text, ssr, onClick }: ExternalTextLinkProps) => (
  <TextLink as="a" {...{ href: url }} onClick={onClick} className={ssr ? undefined : 'has-mark'}>
    {/* After the text, browsers would at times move it to a line of its own. */}
    {!ssr && <Icon icon={faExternalLinkAlt} size={0.8} />}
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
