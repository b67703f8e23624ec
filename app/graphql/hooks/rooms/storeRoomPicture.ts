import type { MediaFile } from 'kits/session-native/nativeShell'
import { uploadFile } from '~/_helpers/uploadFile'

export type Picture = File | MediaFile

interface RoomPicture {
  roomId: number | string
  file: Picture
  /** The form part that carries it. */
  fileKey: string
  /** Where the server's answer names the stored picture. */
  answerKey: string
}

/** Resolves with the address of the stored picture; without one it isn't stored, whatever else the answer says. */
export async function storeRoomPicture({ roomId, file, fileKey, answerKey }: RoomPicture) {
  const uploadRelativePath = `/loops/${roomId}.json`
  const answer = await uploadFile<Record<string, string> | undefined>({ file, uploadRelativePath, fileKey })
  const address = answer?.[answerKey]
  if (!address) throw new Error('The picture was not stored')
  return address
}
