import { attributesToProps, type Element as StoredElement } from 'html-react-parser'
import { DocumentView } from 'kits/documents/DocumentView'
import { documentName } from 'kits/documents/documentName'
import { isTenantDocument } from 'kits/documents/isTenantDocument'
import { SettingsContext } from 'kits/settings-theme/settings/SettingsContext'
import { type CSSProperties, useContext } from 'react'
import { OutsideLink } from './links/ContentLink'

/** The size that an attribute gives to a frame. */
const toLength = (size: string | undefined) => (/^[\d.]+$/.test(size ?? '') ? `${size}px` : size)

/** A document in the place of its frame: the tenant's own as it is, others as a link. */
export function TextDocument({ node: { attribs }, ssr }: { node: StoredElement; ssr?: boolean }) {
  const settings = useContext(SettingsContext)?.settings.app
  const url = new URL(attribs.src!, location.href).href
  const name = attribs.title || documentName(url)
  const link = <OutsideLink url={url} text={name} ssr={ssr} />
  if (ssr || !isTenantDocument(url, settings)) return link
  const { className, style } = attributesToProps(attribs)
  // Style sheets of texts count for more than these, as they do with frames.
  const size = { '--frame-width': toLength(attribs.width), '--frame-height': toLength(attribs.height) }
  return (
    <DocumentView
      url={url}
      name={name}
      fallback={link}
      className={className as string | undefined}
      style={{ ...size, ...(style as CSSProperties | undefined) }}
    />
  )
}
