import type { MediaFile } from 'kits/session-native/nativeShell'
import { uploadFile } from '~/_helpers/uploadFile'
import { useTranslate } from '~/_translate/useTranslate'

export type Picture = File | MediaFile

interface RoomPicture {
  roomId: number | string
  file: Picture
  /** The form part that carries it. */
  fileKey: string
  /** Where the server's answer names the stored picture. */
  answerKey: string
}

/**
 * The action resolves with the address of the stored picture; without one it isn't stored, whatever else the answer says.
 * It rejects in the member's words: servers refuse pictures by a number alone.
 */
export function useStoreRoomPicture() {
  const notStored = useTranslate({ id: 'file_upload_error', defaultText: 'The file could not be uploaded.' })
  return async ({ roomId, file, fileKey, answerKey }: RoomPicture) => {
    const uploadRelativePath = `/loops/${roomId}.json`
    // A failure stands in the browser's log already.
    const answer = await uploadFile<Record<string, string> | undefined>({ file, uploadRelativePath, fileKey }).catch(
      () => undefined,
    )
    const address = answer?.[answerKey]
    if (!address) throw new Error(notStored)
    return address
  }
}
