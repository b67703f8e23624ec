/*
 * Makes an HTTP client for one host; the session headers are copied at the call, so a client kept
 * for long goes on with the old ones.
 */
import { createHttpClient } from 'kits/http/httpClient'
import { haveSameOrigin, isAbsolute } from 'kits/session-native/addresses'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'

/** Talks to the tenant's server in the member's name. */
export function createKitHttpClient(address = '') {
  // The default '' falls back to the main domain.
  const baseAddress = isAbsolute(address) ? address : getMainDomain()
  return createHttpClient({
    baseAddress,
    headers: { ...getSessionHeaders(), 'X-Requested-With': 'XMLHttpRequest' },
    mayGetKeys: (other) => haveSameOrigin(other, baseAddress),
  })
}
