import { leaveDeadSession } from 'kits/session-native/deadSession'
import { deleteCookies, getCookie, HEADER_COPY, KEPT_ANSWERS, SESSION_KEYS } from 'kits/session-native/keyStore'
import { keepDomainForLinks } from 'kits/session-native/mainDomain'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { isLastPlace } from 'kits/session-native/packing'
import { reloadApp } from 'kits/session-native/reload'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { removeFromStore } from 'kits/session-native/stores'

const sessionValues = [
  ...SESSION_KEYS,
  'store',
  'tmpnativebackloadurl',
  'main_domain',
  'tmp-redirect',
  'tmp-info_message',
  KEPT_ANSWERS,
]

/**
 * The server no longer accepts this session key: forgets it and starts anew, which never resolves. Another tab may have
 * signed in since the key was sent; its session stays.
 */
export async function endDeadSession(deadKey: string) {
  // A tab that found its session in the lasting store holds the key in its headers alone once another tab has signed in.
  const isInUse = [getCookie('session_key'), getSessionHeaders()['x-vexlo-session-key']].includes(deadKey)
  if (!isInUse) return
  keepDomainForLinks()
  for (const name of [HEADER_COPY, ...sessionValues]) removeFromStore('sessionStorage', name)
  const remaining = getCookie('session_key')
  if (!remaining || remaining === deadKey) deleteCookies(sessionValues)
  leaveDeadSession(() => {
    const { pathname, search, hash } = window.location
    // The sign-out that the dead session was sent to is done; the reload must not sign out the new one. Nor may it lead whoever
    // signs in next to where the last member was.
    const isDone = pathname === '/logout' || isLastPlace(pathname + search + hash)
    if (isDone && !isNativeShell()) window.history.replaceState(null, '', '/')
    reloadApp()
  })
  // Until a slow server sends the page, what this one drew would still act, with the other tab's session.
  await new Promise(() => {})
}
