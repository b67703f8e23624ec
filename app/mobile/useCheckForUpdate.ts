import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { isNativeShell, nativeShell } from 'kits/session-native/nativeShell'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { useCallback, useEffect, useRef } from 'react'

/** The client's first two minutes belong to the member. */
export const CHECK_FOR_UPDATE_TIMEOUT = 120_000

/**
 * In the phone shell, fetches a newer release of the client's files some time after each start and each return to the
 * app. `isUpdating` is shared: while a member updates by hand, the automatic check stands back.
 */
export function useCheckForUpdate() {
  const isUpdating = useRef(false)
  const countdown = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [, , readPreference] = useLocalStorage(LocalStorageKey.autoUpdate, 'true')

  const checkForUpdate = useCallback(() => {
    if (!isNativeShell()) return
    clearTimeout(countdown.current)
    countdown.current = setTimeout(() => {
      // A bare true in the store reads as a flag, not as the text.
      if (String(readPreference(LocalStorageKey.autoUpdate)) !== 'true' || isUpdating.current) return
      // a failure is no matter: the service tries again the next time
      nativeShell().hotUpdate?.sync({
        install: 'onNextRestart',
        installMandatory: 'onNextRestart',
        ignoreFailedUpdates: false,
      })
    }, CHECK_FOR_UPDATE_TIMEOUT)
  }, [readPreference])

  useEffect(() => {
    if (!isNativeShell()) return
    checkForUpdate()
    document.addEventListener('resume', checkForUpdate)
    return () => {
      document.removeEventListener('resume', checkForUpdate)
      clearTimeout(countdown.current)
    }
  }, [checkForUpdate])

  return { checkForUpdate, isUpdating }
}
