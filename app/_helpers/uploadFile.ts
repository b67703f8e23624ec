import { HttpError, isRefusedBy } from 'kits/http/HttpError'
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
type TransferFailure = { exception?: unknown; message?: string; code?: unknown; http_status?: number | null }

/** The transfer's code for a file that the device doesn't have any more. */
const FILE_NOT_FOUND = 1

const brokenOff = new WeakSet<object>()
/** Whether this stands for the answer to a transfer that broke off: the server may have the file, or can get it yet. */
export const isOfBrokenTransfer = (answer: unknown) => brokenOff.has(answer as object)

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
    const { exception, message, code, http_status: status } = (failure ?? {}) as TransferFailure
    console.error('error!', message ?? code, exception)
    const answer = { error: exception ?? failure }
    if (!isRefusedBy(status) && code !== FILE_NOT_FOUND && !(failure instanceof HttpError)) brokenOff.add(answer)
    return answer as Answer
  }
}
