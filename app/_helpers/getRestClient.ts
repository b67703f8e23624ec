import { createHttpClient } from 'kits/http/httpClient'
import { isAbsolute } from 'kits/session-native/addresses'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { mayGetSessionKeys } from './isTenantAddress'

/**
 * A client for the tenant's REST endpoints, or for those below the absolute address `url`.
 * It keeps the session it was made in, so make one for each use.
 */
export const getRestClient = (url = '') => {
  // A header list, because the session's own marker differs from ours by letter case alone.
  const headers = new Headers({ ...getSessionHeaders() })
  headers.set('X-Brevanto-Native', 'yes')
  headers.set('X-Requested-With', 'XMLHttpRequest')
  return createHttpClient({
    baseAddress: isAbsolute(url) ? url : getMainDomain(),
    headers: Object.fromEntries(headers),
    mayGetKeys: mayGetSessionKeys,
  })
}
