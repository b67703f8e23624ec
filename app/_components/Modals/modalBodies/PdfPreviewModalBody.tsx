/*
 * Shows a document in a frame that nearly fills the window. When the frame reports that it can't
 * read the document, the dialog opens it outside and closes, or stays with a link if the browser
 * would hold the new window back.
 */
import { OutsideLink } from 'kits/content/links/ContentLink'
import { DocumentView } from 'kits/documents/DocumentView'
import { documentName } from 'kits/documents/documentName'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'

const Frame = styled(DocumentView)({ display: 'block', width: '80vw', height: '85vh' })
const Unreadable = styled('div')({ padding: '2rem' })

interface PdfPreviewModalBodyProps extends ModalBodyProps {
  url: string
  name?: string | null
}

/** A document within the client; outside, where it can't be read here. */
export default function PdfPreviewModalBody({ url, name, titleId, closeModal }: PdfPreviewModalBodyProps) {
  const [isUnreadable, setIsUnreadable] = useState(false)
  // An empty name counts as none, so the title then comes from the address.
  const title = name || documentName(url)
  const link = <OutsideLink url={url} text={title} />
  const openOutside = () => {
    // Set before the check below, because an early return has to leave the link on the screen.
    setIsUnreadable(true)
    // Browsers hold windows back that come long after a click; then the link is there.
    if (navigator.userActivation?.isActive === false) return
    // Also reached in browsers without userActivation, since undefined is not false.
    openExternal(url)
    closeModal()
  }
  // Either view carries titleId, so the dialog keeps its title when one replaces the other.
  if (isUnreadable)
    return (
      <Unreadable id={titleId}>
        <Translate id="document_not_shown" defaultText="This document can't be shown here:" /> {link}
      </Unreadable>
    )
  return <Frame autoFocus id={titleId} url={url} name={title} fallback={link} onUnreadable={openOutside} />
}
