import { failWithoutSession } from 'kits/http/fetchWithKeys'
import { findOutWhetherSessionHolds } from './doubtedSession'
import { getSessionKey, getSharedKey } from './keyStore'
import { getMainDomain } from './mainDomain'
import { deviceAddress, type MediaFile, nativeShell } from './nativeShell'

interface NativeUpload {
  file: MediaFile
  /** A path on the tenant's server. */
  url: string
  fileKey: string
  onUploadProgress?: (progress: { loaded: number; total: number }) => void
}

/** Sends a file that lies on the device, not in the web view. Resolves with the server's decoded answer. */
// biome-ignore lint/suspicious/noExplicitAny: the caller knows the endpoint's answer
export async function uploadNativeFile<Answer = any>(upload: NativeUpload): Promise<Answer> {
  const { file, url, fileKey, onUploadProgress } = upload
  const transfer = nativeShell().fileTransfer
  if (!transfer) throw new Error('This device offers no file transfer')
  failWithoutSession()
  const sent = transfer.upload({
    source: deviceAddress(file),
    target: getMainDomain() + url,
    method: 'POST',
    fileKey,
    fileName: file.name,
    mimeType: file.type,
    chunked: false,
    headers: {
      Vv: 4,
      'x-vexlo-api-version': 4,
      Accept: 'application/json',
      Connection: 'close',
      'X-Brevanto-Native': 'yes',
      'x-vexlo-shared-key': getSharedKey(),
      'x-vexlo-session-key': getSessionKey(),
    },
    onProgress: onUploadProgress,
  })
  const answer = await sent.catch(async (failure) => {
    if (failure?.http_status === 401) await findOutWhetherSessionHolds()
    throw failure
  })
  try {
    return JSON.parse(answer)
  } catch (error) {
    console.error(error)
    throw new Error("Can't parse response")
  }
}
