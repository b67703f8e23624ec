import { faEye } from '@fortawesome/free-solid-svg-icons/faEye'
import { Icon } from 'kits/icons/iconIndex'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'

/** Shows a document within the client, or outside where the browser can't. */
export function PdfPreviewButton({ url }: { url: string }) {
  const { openModal } = useModal()
  const label = useTranslate({ id: 'pdf_preview', defaultText: 'Preview' })
  const open = () => {
    if (isNativeShell() || !navigator.pdfViewerEnabled) openExternal(url)
    else openModal(ModalTypes.pdfPreview, { noPadding: true }, { url })
  }
  return <Icon icon={faEye} label={label} onClick={open} />
}
