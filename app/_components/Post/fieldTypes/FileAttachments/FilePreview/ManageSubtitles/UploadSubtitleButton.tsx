import { faUpload } from '@fortawesome/free-solid-svg-icons/faUpload'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { FileButton } from '~/_components/Buttons/FileButton'
import { Translate } from '~/_translate/Translate'
import { useUploadSubtitle } from '~/graphql/hooks/attachments/mutation/useUploadSubtitle'

/** Takes a subtitle file, picked or dropped. */
export function UploadSubtitleButton({ attachmentId }: { attachmentId: number }) {
  const { uploadSubtitle, loading } = useUploadSubtitle({ attachmentId })
  const { tellFailure, takeBackFailure } = useFailureToast(`subtitle-upload-${attachmentId}`)
  const upload = async ([file]: File[]) => {
    if (!file) return
    takeBackFailure()
    const { error } = await uploadSubtitle(file)
    if (error) tellFailure(error)
  }
  return (
    <FileButton
      tertiary
      withBorder
      center
      accept=".vtt, .srt"
      leftIcon={faUpload}
      loading={loading}
      text={<Translate id="upload_subtitle_file" defaultText="Upload subtitle file" />}
      onFiles={upload}
    />
  )
}
