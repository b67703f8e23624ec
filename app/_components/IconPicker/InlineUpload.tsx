import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent } from 'react'
import { Progress } from '~/_components/FormElements/Progress'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { useUploadFileWithProgress } from '~/graphql/hooks/posts/mutations/useUploadFileWithProgress'

const Panel = styled('div')(({ theme }) => ({
  position: 'absolute',
  top: '50%',
  left: '50%',
  zIndex: 100,
  boxSizing: 'border-box',
  minWidth: '20rem',
  padding: '0.5rem',
  border: `2px solid ${theme.color.neutral[200]}`,
  borderRadius: '0.375rem',
  background: theme.color.white,
  transform: 'translate(-50%, -50%)',
}))
const Caption = styled(T6)(({ theme }) => ({ marginBottom: '0.5rem', color: theme.color.neutral[400] }))

const failure = { message: 'Error uploading inline attachment' }

export interface InlineUploadProps<InlineFile extends { file: File }> {
  /** Another one starts a new upload. */
  inlineFile: InlineFile
  onFileUploaded: (stored: Attachment, inlineFile: InlineFile) => void
  onError?: () => void
}

/** Uploads a file and shows its progress over the container around. */
export function InlineUpload<InlineFile extends { file: File }>({
  inlineFile,
  onFileUploaded,
  onError,
}: InlineUploadProps<InlineFile>) {
  const { data, error, loading, progressValue } = useUploadFileWithProgress({ file: inlineFile.file })

  const reportStored = useEffectEvent((stored: Attachment) => onFileUploaded(stored, inlineFile))
  useEffect(() => {
    if (data) reportStored(data)
  }, [data])
  const reportError = useEffectEvent(() => onError?.())
  useEffect(() => {
    if (error) reportError()
  }, [error])

  if (error) return <ErrorMessageBox error={failure} />
  if (!loading) return null
  const isSent = progressValue === 100
  return (
    <Panel>
      {isSent && <Caption>Processing...</Caption>}
      <Progress value={progressValue} variant={isSent ? 'indeterminate' : 'determinate'} aria-label="Upload" />
    </Panel>
  )
}
