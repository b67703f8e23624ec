import type { MediaFile } from 'kits/session-native/nativeShell'
import { useCallback, useState } from 'react'
import { uploadFile } from '~/_helpers/uploadFile'

export type Picture = File | MediaFile

interface RoomPicture {
  roomId: number
  file: Picture
  /** The form part that carries it. */
  fileKey: string
}

/** Resolves with the server's answer, where that names the stored picture under `key`. */
export async function storeRoomPicture<Key extends string>({ roomId, ...picture }: RoomPicture, key: Key) {
  const uploadRelativePath = `/loops/${roomId}.json`
  const answer = await uploadFile<Record<Key, string | undefined> | undefined>({ ...picture, uploadRelativePath })
  const address = answer?.[key]
  if (!address) throw new Error('The picture was not stored')
  return address
}

/** Tells how an upload goes: `error` stands until the next try, and the caller hears of the failure. */
export function useRoomPictureUpload(store: (roomId: number, file: Picture) => Promise<void>) {
  const [state, setState] = useState({ loading: false, error: false })
  const upload = useCallback(
    async (roomId: number | string, file: Picture) => {
      setState({ loading: true, error: false })
      try {
        await store(Number(roomId), file)
        setState({ loading: false, error: false })
      } catch (failure) {
        setState({ loading: false, error: true })
        throw failure
      }
    },
    [store],
  )
  return { upload, ...state }
}
