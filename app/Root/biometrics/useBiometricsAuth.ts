import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { nativeShell } from 'kits/session-native/nativeShell'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { allowedBiometricTypes, useShouldUseBiometrics } from '~/mobile/useShouldUseBiometrics'

/** `refused`: the notice of a failed check stands on the screen. `again`: that went, or the member wants another try. */
type Lock = 'open' | 'checking' | 'refused' | 'again'

/**
 * Holds back a member who wants it so until the phone has recognised them, at each start and each return to the app;
 * offers that to those who haven't decided. The screen has to be out of reach while neither flag is true; during
 * `retry` the notice of the failed check sees to that.
 */
export function useBiometricsAuth({ user }: { user?: { id: number } }) {
  const { shouldUseBiometrics } = useShouldUseBiometrics()
  const { openModal } = useModal()
  const [, , readPreference] = useLocalStorage<string>(LocalStorageKey.biometricAuth)
  const [lock, setLock] = useState<Lock>('open')
  const authType = useRef('')
  const lastCheck = useRef(0)
  const closeNotice = useRef(() => {})
  const isRunning = shouldUseBiometrics && !!user

  const authorize = useEffectEvent(() => {
    closeNotice.current()
    if (readPreference(LocalStorageKey.biometricAuth) !== 'true') return setLock('open')
    setLock('checking')
    const check = ++lastCheck.current
    const succeed = () => {
      lastCheck.current++ // whatever else is still asked counts no more
      setLock('open')
    }
    const fail = (error: Error) => {
      if (check !== lastCheck.current) return
      closeNotice.current = openModal(
        ModalTypes.biometricsLogin,
        { noPadding: true, permanent: true, blurBackground: true },
        {
          errorMessage: `Biometric authentication failed: "${error.message}"`,
          authType: authType.current,
          authorize: () => setLock('again'),
          onShow: () => setLock('refused'),
          onGone: () => setLock((before) => (before === 'refused' ? 'again' : before)),
        },
      )
    }
    nativeShell().biometrics?.verify('Please authorize for access.').then(succeed, fail)
  })
  // Before the browser paints: nothing may be seen first.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another member has to be recognised anew
  useLayoutEffect(() => {
    if (!isRunning) return
    const handleResume = () => authorize()
    document.addEventListener('resume', handleResume)
    authorize()
    return () => {
      document.removeEventListener('resume', handleResume)
      lastCheck.current++
      closeNotice.current()
    }
  }, [isRunning, user?.id])
  useEffect(() => {
    if (lock === 'again') authorize()
  }, [lock])

  const offer = useEffectEvent((kind: string) => {
    authType.current = kind
    if (allowedBiometricTypes.includes(kind) && readPreference(LocalStorageKey.biometricAuth) === undefined)
      openModal(ModalTypes.biometrics, { noPadding: true, fullScreen: true }, { authType: kind })
  })
  useEffect(() => {
    if (!isRunning) return
    let isCurrent = true
    nativeShell()
      .biometrics?.kind()
      .then(
        (kind) => isCurrent && offer(kind),
        (error) => console.log('Biometrics error', error),
      )
    return () => {
      isCurrent = false
    }
  }, [isRunning])

  return { authorized: !isRunning || lock === 'open', retry: lock === 'refused' }
}
