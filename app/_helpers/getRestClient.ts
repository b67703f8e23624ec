import { createHttpClient, isAbsolute } from 'kits/http/httpClient'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { mayGetSessionKeys } from './isTenantAddress'

const keyHeaders = ['x-vexlo-session-key', 'x-vexlo-shared-key']

/**
 * A client for the tenant's REST endpoints, or for those below the absolute address `url`.
 * It keeps the session it was made in, so make one for each use.
 */
export const getRestClient = (url = '') => {
  // A header list, because the session's own marker differs from ours by letter case alone.
  const headers = new Headers({ ...getSessionHeaders() })
  headers.set('X-Brevanto-Native', 'yes')
  headers.set('X-Requested-With', 'XMLHttpRequest')
  const forTenant = Object.fromEntries(headers)
  const forOthers = Object.fromEntries([...headers].filter(([name]) => !keyHeaders.includes(name)))
  return createHttpClient({
    baseAddress: isAbsolute(url) ? url : getMainDomain(),
    headersFor: (address) => (mayGetSessionKeys(address) ? forTenant : forOthers),
  })
}
