import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { UploadProgress } from '~/_components/Post/fieldTypes/FileAttachments/FilePreview/UploadProgress'
import { PhraseError } from '~/_translate/PhraseError'
import type { Upload } from '~/graphql/hooks/posts/mutations/startUpload'
import { useUpload } from '~/graphql/hooks/posts/mutations/useUploadFileWithProgress'

const Panel = styled('div')(({ theme }) => ({
  position: 'absolute',
  top: '50%',
  left: '50%',
  zIndex: 3, // below the buttons that end a form
  transform: 'translate(-50%, -50%)',
  boxSizing: 'border-box',
  width: '20rem',
  maxWidth: '100%',
  padding: '0.5rem',
  border: `2px solid ${theme.color.neutral[200]}`,
  borderRadius: '0.375rem',
  background: theme.color.white,
}))

const nothing = () => {}
export const uploadFailure = new PhraseError('inline_upload_failed', 'Error uploading inline attachment')

interface InlineUploadProps {
  upload: Upload
  /** Offers to give a failed upload up, or to send the file again. Without it there is only the message. */
  onCancel?: () => void
}

/** Shows, over what the image is for, how its upload gets on. */
export function InlineUpload({ upload, onCancel }: InlineUploadProps) {
  const { data, error } = useUpload(upload)
  if (data) return null
  if (error && !onCancel) return <ErrorMessageBox error={uploadFailure} />
  return (
    <Panel>
      <UploadProgress upload={upload} onCancel={onCancel ?? nothing} />
    </Panel>
  )
}
