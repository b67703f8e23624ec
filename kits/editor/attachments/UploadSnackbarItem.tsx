import { faTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation'
import { Icon } from 'kits/icons/iconIndex'
import { usePrevious } from 'kits/react-tools/usePrevious'
import { useFailureText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { CloseToastButton } from 'kits/toasts/CloseToastButton'
import { ToastFrame, ToastVariant, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent, useRef } from 'react'
import { AttachmentFileRow } from './AttachmentFileRow'
import type { FileItem, UseUploadAttachment } from './FileItem'

const uploadFailed = { id: 'file_upload_error', defaultText: 'Upload failed' }

const Frame = styled(ToastFrame)({
  display: 'flex',
  alignItems: 'center',
  '& > div': { flex: 1 },
})

export interface UploadSnackbarItemProps {
  useUploadAttachmentHook: UseUploadAttachment
  uniqueFile: FileItem
}

/** The notice of one upload, which it runs itself: the dialog that asked for it has gone. */
export function UploadSnackbarItem({ useUploadAttachmentHook, uniqueFile }: UploadSnackbarItemProps) {
  const { file, uuid } = uniqueFile
  const { sendAttachment, loading, error } = useUploadAttachmentHook()
  const { closeSnackbar } = useSnackbar()

  const failureText = useFailureText()
  const isSent = useRef(false)
  const send = useEffectEvent(() => sendAttachment(file))
  useEffect(() => {
    if (isSent.current) return
    isSent.current = true
    send().catch(() => {}) // `error` tells
  }, [])

  const wasLoading = usePrevious(loading)
  useEffect(() => {
    if (wasLoading && !loading && !error) closeSnackbar(uuid)
  }, [wasLoading, loading, error, closeSnackbar, uuid])

  const hasFailed = !!error && !loading
  return (
    <Frame variant={hasFailed ? ToastVariant.error : undefined}>
      <AttachmentFileRow file={file} uploading={loading} />
      {hasFailed && (
        <>
          <Icon icon={faTriangleExclamation} label={failureText(uploadFailed)} />
          <CloseToastButton id={uuid} />
        </>
      )}
    </Frame>
  )
}
