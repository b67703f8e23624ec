import { clearSessionKeys, HEADER_COPY, readLasting, SESSION_KEYS } from './keyStore'
import { getSessionHeaders } from './sessionHeaders'
import { removeFromStore } from './stores'

const keyInUse = () => getSessionHeaders()['x-vexlo-session-key']

/**
 * For a sign-out, which may take long. Returns what signs the device out of the session that this tab has now. A newer one stays,
 * and the answer tells whether it is this tab's already or another's. One that the device knows by now ends for it as well if the
 * sign-out `isForAll`.
 */
export function prepareToClearKeys({ isForAll }: { isForAll: boolean }) {
  const own = keyInUse()
  const ended = [own, isForAll ? readLasting('session_key') : own, undefined]
  return (): 'here' | 'elsewhere' | undefined => {
    if (![own, undefined].includes(keyInUse())) return 'here'
    if (ended.includes(readLasting('session_key'))) return void clearSessionKeys()
    for (const key of [HEADER_COPY, ...SESSION_KEYS]) removeFromStore('sessionStorage', key)
    return 'elsewhere'
  }
}
