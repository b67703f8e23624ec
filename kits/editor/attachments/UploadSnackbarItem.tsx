import { faTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { usePrevious } from 'kits/react-tools/usePrevious'
import { useFailureText, useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useRef } from 'react'
import { AttachmentFileRow } from './AttachmentFileRow'
import type { FileItem, UseUploadAttachment } from './FileItem'
import { RetryUploadButton } from './RetryUploadButton'

const uploadFailed = { id: 'file_upload_error', defaultText: 'Upload failed' }

const Row = styled('li')(({ theme }) => ({
  display: 'grid',
  flex: 'none',
  gridTemplateRows: '1fr',
  transition: '200ms',
  transitionProperty: 'grid-template-rows, opacity, visibility',
  '@media (prefers-reduced-motion: reduce)': { transition: 'none' },
  '&[data-over]': { gridTemplateRows: '0fr', opacity: 0, visibility: 'hidden' },
  // in view without scrolling, and where no file that arrives moves it under the pointer
  '&[data-failed]': { order: -1 },
  '& > div': { minHeight: 0, overflow: 'hidden' },
  '& > [role=alert]': {
    boxShadow: `inset 0.25rem 0 ${theme.color.errorColor || theme.color.primary}`,
    '& span': { whiteSpace: 'normal' }, // files are often told apart by the end of their names
  },
}))

const Head = styled('div')({
  display: 'flex',
  alignItems: 'center',
  paddingRight: '0.25rem',
  '& > div': { flex: 1, padding: '0.125rem 0' },
})

/** Below the name. */
const Foot = styled('div')({ paddingLeft: '2.25rem' })

function CloseRowButton({ name, onClick }: { name: string; onClick: () => void }) {
  const close = useText('close', 'Close')
  return <Icon icon={faXmark} size={2} label={`${close}: ${name}`} ref={usePassedFocus()} onClick={onClick} />
}
/** The focus stays in the list, while the row shows that its file is on its way. */
const RetryRowButton = ({ onClick }: { onClick: () => void }) => (
  <Foot>
    <RetryUploadButton ref={usePassedFocus()} onClick={onClick} />
  </Foot>
)

export interface UploadSnackbarItemProps {
  useUploadAttachmentHook: UseUploadAttachment
  uniqueFile: FileItem
  isOver: boolean
  /** The file has arrived, or the member has closed the row of one that hasn't. */
  onOver: () => void
}

/** The row of one upload, which it runs itself. */
export function UploadSnackbarItem({
  useUploadAttachmentHook,
  uniqueFile,
  isOver,
  ...events
}: UploadSnackbarItemProps) {
  const { file } = uniqueFile
  const { sendAttachment, loading, error } = useUploadAttachmentHook()
  const failureText = useFailureText()
  const isSent = useRef(false)
  const send = () => void sendAttachment(file).catch(() => {}) // `error` tells
  const sendFirst = useEffectEvent(send)
  useEffect(() => {
    if (isSent.current) return
    isSent.current = true
    sendFirst()
  }, [])

  const wasLoading = usePrevious(loading)
  const onOver = useEffectEvent(events.onOver)
  useEffect(() => {
    if (wasLoading && !loading && !error) onOver()
  }, [wasLoading, loading, error])

  const hasFailed = !!error && !loading
  return (
    <Row data-over={isOver || undefined} data-failed={hasFailed || undefined}>
      <div role={hasFailed ? 'alert' : undefined}>
        <Head>
          <AttachmentFileRow file={file} uploading={loading} />
          {hasFailed && <Icon icon={faTriangleExclamation} label={failureText(uploadFailed)} />}
          {hasFailed && !isOver && <CloseRowButton name={file.name} onClick={events.onOver} />}
        </Head>
        {hasFailed && !isOver && <RetryRowButton onClick={send} />}
      </div>
    </Row>
  )
}
