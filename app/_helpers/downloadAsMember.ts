import { HttpError } from 'kits/http/HttpError'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { saveAndOpenFile } from 'kits/session-native/NativeContext/saveAndOpenFile'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { PhraseError } from '~/_translate/PhraseError'
import { fetchAsMember } from './fetchAsMember'

/** Saves what the tenant gives to its members only. No key stands in the address, which others may see. */
export async function downloadAsMember(path: string, fileName: string) {
  const answer = await fetchAsMember(getMainDomain() + path, { headers: { ...getSessionHeaders() } })
  if (!answer.ok) throw new HttpError(`Request failed with status code ${answer.status}`, answer.status)
  const fileData = await answer.blob()
  if (isNativeShell()) {
    if (await saveAndOpenFile({ fileData, fileName, fileType: fileData.type })) return
    throw new PhraseError('file_not_opened', 'The device could not open the file')
  }
  const address = URL.createObjectURL(fileData)
  Object.assign(document.createElement('a'), { href: address, download: fileName }).click()
  setTimeout(() => URL.revokeObjectURL(address), 60_000)
}
