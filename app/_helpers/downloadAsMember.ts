import { HttpError } from 'kits/http/HttpError'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { fetchAsMember } from './fetchAsMember'
import { saveFile } from './saveFile'

/** Saves what the tenant gives to its members only. No key stands in the address, which others may see. */
export async function downloadAsMember(path: string, fileName: string) {
  const answer = await fetchAsMember(getMainDomain() + path, { headers: { ...getSessionHeaders() } })
  if (!answer.ok) throw new HttpError(`Request failed with status code ${answer.status}`, answer.status)
  await saveFile(await answer.blob(), fileName)
}
