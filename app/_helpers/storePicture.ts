import type { MediaFile } from 'kits/session-native/nativeShell'
import { PhraseError } from '~/_translate/PhraseError'
import { uploadFile } from './uploadFile'

export type Picture = File | MediaFile

interface StoredPicture {
  file: Picture
  uploadRelativePath: string
  /** The form part that carries it. */
  fileKey: string
  /** Where the server's answer names the stored picture, if it does. */
  answerKey?: string
}

type Answer = Record<string, string>

/**
 * Resolves with the address of the stored picture; where the answer should name it and doesn't, it isn't stored, whatever
 * else is said. It rejects in the member's words: servers refuse pictures by a number alone.
 */
export async function storePicture({ answerKey, ...upload }: StoredPicture) {
  // A failure stands in the browser's log already.
  const answer = await uploadFile<Answer | undefined>(upload).catch((): Answer => ({ error: 'refused' }))
  const address = (answerKey && answer?.[answerKey]) ?? ''
  if (answerKey ? !address : answer?.error)
    throw new PhraseError('file_upload_error', 'The file could not be uploaded.')
  return address
}
