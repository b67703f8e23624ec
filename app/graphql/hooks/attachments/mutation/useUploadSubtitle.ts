import type { MediaFile } from 'kits/session-native/nativeShell'
import { uploadFile } from '~/_helpers/uploadFile'
import { PhraseError } from '~/_translate/PhraseError'
import { isClearRefusal } from '~/graphql/client/failurePhrase'
import { useChange } from '~/graphql/polyfill/useChange'
import { readSubtitlesAgain } from './useAttachmentChange'

/** Servers name the tracks themselves: only the member can tell whether the file is among them. */
const mayHaveArrived = new PhraseError(
  'subtitles_may_have_arrived',
  'No answer has come, but the file may have arrived. Please look at the list before you upload it again.',
)

async function send(file: File | MediaFile, uploadRelativePath: string) {
  let answer: { error?: unknown } | undefined
  try {
    answer = await uploadFile({ file, uploadRelativePath, fileKey: 'file' })
  } catch (failure) {
    throw isClearRefusal(failure) ? failure : mayHaveArrived
  }
  // A phone shell says so when the transfer fails.
  if (answer?.error) throw file instanceof Blob ? answer.error : mayHaveArrived
}

/** Adds a subtitle file to a film. Its promise never rejects: it resolves with the `error` of a failure. */
export function useUploadSubtitle({ attachmentId }: { attachmentId: number }) {
  const [upload, { loading, error }] = useChange(async (client, file: File | MediaFile) => {
    try {
      await send(file, `/subtitles/0/videos/${attachmentId}`)
    } finally {
      await readSubtitlesAgain(client, attachmentId)
    }
  })
  const uploadSubtitle = (file: File | MediaFile): Promise<{ error?: unknown }> =>
    upload(file).then(
      () => ({}),
      (error) => ({ error }),
    )
  return { uploadSubtitle, loading, error }
}
