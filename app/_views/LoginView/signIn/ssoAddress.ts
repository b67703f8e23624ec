import { getMainDomain } from 'kits/session-native/mainDomain'
import { isNativeShell } from 'kits/session-native/nativeShell'

/** The kinds of sign-in servers that ask for the password themselves, on pages of their own. */
export const SSO_AUTH_TYPES = [
  'saml20sp',
  'saml20redirect',
  'adfsredirect',
  'adfspassthrough',
  'offsite',
  'googleoauth2',
]

export type Credentials = { username: string; password?: string } | { singleButtonSignOn: 1 }

export const encodeParamsToURL = (params: Record<string, string | number>) =>
  Object.entries(params)
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join('&')

/** Where the server's sign-in pages begin. A typed password stays here: addresses end up in logs and histories. */
export function ssoAddress(credentials: Credentials) {
  const who = 'username' in credentials ? { username: credentials.username } : credentials
  const address = `${getMainDomain()}/login?${encodeParamsToURL({ method: 'POST', ...who })}`
  return isNativeShell() ? `${address}&brevantoNativeLogin=yes` : address
}
