import type { UploadProgress } from 'kits/http/httpClient'
import type { MediaFile } from 'kits/session-native/nativeShell'
import { uploadNativeFile } from 'kits/session-native/uploadNativeFile'
import { getRestClient } from './getRestClient'

interface Upload {
  /** Picked in the browser, or made by the phone shell's camera. */
  file: File | MediaFile
  /** On the main domain, its query included. */
  uploadRelativePath: string
  /** Name of the form part that carries the file; each endpoint has its own. */
  fileKey: string
  onUploadProgress?: (progress: UploadProgress) => void
}

/** What a phone shell's transfer says when it fails. It may also hold the server's answer, which nobody should log. */
type TransferFailure = { exception?: unknown; message?: string; code?: unknown }

/** Resolves with the server's answer. A failed transfer of the phone shell resolves too, with `error`. */
// biome-ignore lint/suspicious/noExplicitAny: the caller knows the endpoint's answer
export async function uploadFile<Answer = any>(upload: Upload): Promise<Answer> {
  const { file, uploadRelativePath, fileKey, onUploadProgress } = upload
  if (file instanceof Blob) {
    const form = new FormData()
    form.append(fileKey, file)
    return getRestClient().post<Answer>(uploadRelativePath, form, { onUploadProgress })
  }
  try {
    return await uploadNativeFile<Answer>({ file, url: uploadRelativePath, fileKey, onUploadProgress })
  } catch (failure) {
    const { exception, message, code } = (failure ?? {}) as TransferFailure
    console.error('error!', message ?? code, exception)
    return { error: exception ?? failure } as Answer
  }
}
