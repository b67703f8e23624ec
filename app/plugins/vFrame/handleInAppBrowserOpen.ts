import { senderAddress } from 'kits/connected-pages/connectedPages'
import { getSessionKey, getSharedKey } from 'kits/session-native/keyStore'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { mayGetSessionKeys } from '~/_helpers/isTenantAddress'
import { parseOutsideAddress } from '~/_helpers/parseWebAddress'
import type { VFrameHandler } from './VFrameAction'

/** Opens a page outside the client, signed in if the framed page wants so. */
export const handleInAppBrowserOpen: VFrameHandler<'cordova.InAppBrowser.open'> = ({ e }) => {
  const { href, addAuthParams = false } = e.data
  const url = parseOutsideAddress(href)
  if (!url) throw new Error(`"${href}" may not be opened`)
  if (url.origin === 'null') return void openExternal(url.href) // another app knows what its address means
  const { origin, pathname, searchParams } = url

  // Whoever the client has given a key to by its own address may have it again; else it stays with the tenant's servers.
  const given = new URL(senderAddress(e) ?? '', location.href).searchParams
  const mayGet = (name: string, key: string) =>
    mayGetSessionKeys(href) || (origin === e.origin && given.get(name) === key)
  const keys = { shared_key: getSharedKey(), session_key: getSessionKey() }
  for (const [name, key] of Object.entries(keys))
    if (addAuthParams && key && mayGet(name, key)) searchParams.set(name, key)

  searchParams.sort()
  const query = `${searchParams}`.replaceAll('+', '%20') // not every page reads "+" as a space
  openExternal(`${origin}${pathname}?${query}`)
}
