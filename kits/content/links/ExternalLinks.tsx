import { faExternalLinkAlt } from '@fortawesome/free-solid-svg-icons/faExternalLinkAlt'
import type { Element } from 'html-react-parser'
import { inkOf, styled, T5 } from 'kits/settings-theme/themeIndex'
import type { InlineAttachment } from '../ContentRendererOptions'
import { convertChildren } from '../convertChildren'
import { storedLook } from './linkParts'
import type { OutsideLinkProps } from './outsideLink'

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

interface ExternalTextLinkProps extends OutsideLinkProps {
  text?: string
  ssr?: boolean
}

/** An address found in the text. */
export const ExternalTextLink = ({ text, ssr, ...link }: ExternalTextLinkProps) => (
  <TextLink as="a" {...link} className={ssr ? undefined : 'has-mark'}>
    {text}
  </TextLink>
)

interface ExternalAnchorLinkProps extends OutsideLinkProps {
  node: Element
  inlineAttachments?: InlineAttachment[]
}

/** An anchor of the stored text. */
export const ExternalAnchorLink = ({ node, inlineAttachments, ...link }: ExternalAnchorLinkProps) => (
  <a {...storedLook(node)} {...link}>
    {convertChildren(node, inlineAttachments)}
  </a>
)
