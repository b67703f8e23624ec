import { createStore, type Store } from 'kits/react-tools/createStore'
import type { MediaFile } from 'kits/session-native/nativeShell'
import { uploadFile } from '~/_helpers/uploadFile'
import type { attachmentDetailsFieldsFragment } from '~/graphql/gql/generated'

export const ATTACHMENT_ENDPOINT = '/v2/attachments.json?status=draft'
const MAX_BYTES = 2_000_000_000

/** What the server knows of a file that it has stored. */
export type Attachment = Omit<attachmentDetailsFieldsFragment, '__typename'>
/** Picked in the browser, or made by the phone shell's camera. */
export type PickedFile = File | MediaFile

export interface UploadState {
  data: Attachment | null
  /** The id of the phrase that tells of it. */
  error: 'file_size_error' | 'file_upload_error' | null
  loading: boolean
  /** The share that was sent, in whole percent. */
  progressValue: number
}

export interface Upload extends Pick<Store<UploadState>, 'get' | 'subscribe'> {
  /** Sends the file once more; while it is being sent, nothing. Never rejects. */
  retry: () => Promise<void>
}

const nothingSent: UploadState = { data: null, error: null, loading: false, progressValue: 0 }
/** Of a file that stays on the device. */
export const idleUpload: Upload = { get: () => nothingSent, subscribe: () => () => {}, retry: async () => {} }

/** Sends a file as a draft attachment, no matter what is on the screen meanwhile. */
export function startUpload(file: PickedFile, onStored?: (attachment: Attachment) => void): Upload {
  const { get, set, subscribe } = createStore(nothingSent)

  const send = async () => {
    const { attachment } = await uploadFile<{ attachment?: Attachment }>({
      file,
      uploadRelativePath: ATTACHMENT_ENDPOINT,
      fileKey: 'attachment',
      onUploadProgress: ({ loaded, total }) => {
        if (total) set({ progressValue: Math.round((100 * loaded) / total) })
      },
    })
    return attachment
  }
  const retry = async () => {
    if (get().loading) return
    if (file.size && file.size > MAX_BYTES) return set({ error: 'file_size_error' })
    set({ error: null, loading: true })
    const data = await send().catch(() => undefined)
    if (!data) return set({ error: 'file_upload_error', loading: false })
    set({ data, loading: false })
    onStored?.(data)
  }
  void retry()
  return { get, subscribe, retry }
}
