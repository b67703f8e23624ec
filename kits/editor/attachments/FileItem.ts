import type { MediaFile } from 'kits/session-native/nativeShell'

export type PickedFile = File | MediaFile

/** A picked file and the key of its row. */
export interface FileItem {
  file: PickedFile
  uuid: string
}

/** A data operation that each upload runs for itself. */
export type UseUploadAttachment = () => {
  sendAttachment: (file: PickedFile) => Promise<unknown>
  loading: boolean
  error?: unknown
}
