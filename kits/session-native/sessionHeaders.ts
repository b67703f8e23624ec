import { getSessionKey, getSharedKey, HEADER_COPY } from './keyStore'
import { recoverNativeSession } from './nativeRecovery'
import { isNativeShell } from './nativeShell'
import { readStore, writeStore } from './stores'

/**
 * What tells the tenant's server who asks. Header names are case-blind: who adds one of these names anew must spell it
 * as here, or the browser sends both values joined.
 */
export type SessionHeaders = {
  vv: string
  'x-brevanto-native'?: string
  'x-vexlo-session-key'?: string
  'x-vexlo-shared-key'?: string
}

const readCopy = (): SessionHeaders | undefined => {
  try {
    return JSON.parse(readStore('sessionStorage', HEADER_COPY) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

/** Asked for at every request, so a signed-in tab keeps a copy. The defaults count only where there is no page. */
export function getSessionHeaders(defaults: Partial<SessionHeaders> = {}): Partial<SessionHeaders> {
  if (typeof window === 'undefined') return defaults
  const copy = readCopy()
  if (copy) return copy
  const sharedKey = getSharedKey()
  const sessionKey = getSessionKey()
  const headers: SessionHeaders = { vv: '4', ...(isNativeShell() && { 'x-brevanto-native': 'yes' }) }
  if (sessionKey && sharedKey) {
    headers['x-vexlo-session-key'] = sessionKey
    headers['x-vexlo-shared-key'] = sharedKey
    writeStore('sessionStorage', HEADER_COPY, JSON.stringify(headers))
  } else if (isNativeShell()) void recoverNativeSession()
  return headers
}
