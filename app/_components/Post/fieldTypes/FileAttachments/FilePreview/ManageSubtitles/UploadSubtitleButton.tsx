import { faUpload } from '@fortawesome/free-solid-svg-icons/faUpload'
import { Button } from 'kits/buttons/Button'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { useFailureToast } from 'kits/toasts/toastIndex'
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
  const { getInputProps, rootProps, isDragActive, open } = useUniversalDropzone({
    accept: '.vtt, .srt',
    callback: upload,
    noClick: true, // the button does that, for the keyboard too
    noKeyboard: true,
  })
  return (
    <div {...rootProps}>
      <input {...getInputProps({ multiple: false })} />
      <Button
        type="button"
        tertiary
        withBorder
        center
        active={isDragActive}
        leftIcon={faUpload}
        loading={loading}
        text={<Translate id="upload_subtitle_file" defaultText="Upload subtitle file" />}
        onClick={open}
      />
    </div>
  )
}
