import { faEye } from '@fortawesome/free-solid-svg-icons/faEye'
import { isTenantDocument } from 'kits/documents/isTenantDocument'
import { Icon } from 'kits/icons/iconIndex'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useOwnedModal } from '~/_components/Modals/ModalOwner'
import { ModalTypes } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'

/** Shows a document within the client; outside in the phone shell, and where it isn't the tenant's own. */
export function PdfPreviewButton({ url, name }: { url: string; name?: string | null }) {
  const settings = useAppSettings()
  const { openModal } = useOwnedModal()
  const label = useTranslate({ id: 'pdf_preview', defaultText: 'Preview' })
  const open = () => {
    if (isNativeShell() || !isTenantDocument(url, settings)) openExternal(url)
    else openModal(ModalTypes.pdfPreview, { noPadding: true }, { url, name })
  }
  return <Icon icon={faEye} label={label} onClick={open} />
}
