import { appendQueryParams, haveSameOrigin } from 'kits/session-native/addresses'
import { cookiesLoggedIn, deleteCookies, getCookie, getSessionKey, getSharedKey } from 'kits/session-native/keyStore'
import { getMainDomain } from 'kits/session-native/mainDomain'

const WITH_KEYS = 'tmp-oauth2-redirect'
const WITHOUT_KEYS = 'tmp-oauth2-redirect-wo-keys'

export const hasReturnAddress = () => getCookie(WITH_KEYS) !== false

const take = (key: string) => {
  const address = getCookie(key)
  if (address === false) return ''
  deleteCookies([key])
  if (!URL.canParse(address, window.location.href)) return ''
  const { href, protocol } = new URL(address, window.location.href)
  // an address that is a program would run in the member's name
  return address && protocol !== 'javascript:' ? href : ''
}

/** Where a single sign-on wants the member to go on, empty without one. Each address counts once. */
export function takeReturnAddress(): string {
  let address = ''
  if (cookiesLoggedIn()) {
    address = take(WITH_KEYS)
    if (address && haveSameOrigin(address, getMainDomain()))
      address = appendQueryParams(address, { shared_key: getSharedKey(), session_key: getSessionKey() })
  }
  return take(WITHOUT_KEYS) || address
}
