import { createHttpClient, isAbsolute } from 'kits/http/httpClient'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'

/** Talks to the tenant's server in the member's name. */
export const createKitHttpClient = (baseAddress = '') =>
  createHttpClient({
    baseAddress: isAbsolute(baseAddress) ? baseAddress : getMainDomain(),
    headersFor: () => ({ ...getSessionHeaders(), 'X-Requested-With': 'XMLHttpRequest' }),
  })
