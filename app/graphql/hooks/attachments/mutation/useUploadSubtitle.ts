import type { MediaFile } from 'kits/session-native/nativeShell'
import { uploadFile } from '~/_helpers/uploadFile'
import { useChange } from '~/graphql/polyfill/useChange'
import { readSubtitlesAgain } from './useAttachmentChange'

/** Adds a subtitle file to a film. Its promise never rejects: it resolves with the `error` of a failure. */
export function useUploadSubtitle({ attachmentId }: { attachmentId: number }) {
  const [upload, { loading, error }] = useChange(async (client, file: File | MediaFile) => {
    const uploadRelativePath = `/subtitles/0/videos/${attachmentId}`
    const answer = await uploadFile({ file, uploadRelativePath, fileKey: 'file' })
    if (answer?.error) throw answer.error
    await readSubtitlesAgain(client, attachmentId)
  })
  const uploadSubtitle = (file: File | MediaFile): Promise<{ error?: unknown }> =>
    upload(file).then(
      () => ({}),
      (error) => ({ error }),
    )
  return { uploadSubtitle, loading, error }
}
