import { ownPath } from 'kits/router/ownPath'
import { cookiesLoggedIn } from 'kits/session-native/keyStore'
import { onNewsOfOtherTabs } from 'kits/session-native/otherTabs'
import { isSomebodyExpected } from 'kits/session-native/packing'
import { keepWantedPath } from 'kits/session-native/wantedPath'
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { useNavigate } from 'react-router'
import { PhraseError } from '~/_translate/PhraseError'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { useRootContext } from '~/Root/RootContext'
import { useFormToast } from '../useFormToast'
import { FormContainer } from './FormContainer'

const WAIT_TIMEOUT = 180_000
const TIMEOUT = new PhraseError('outside_sign_in_timeout', 'Authentication has failed. Please sign in again.')
/** The keys of a sign-on elsewhere come a moment after the member. */
const KEYS_DELAY = 1000

interface FormAuthContainerProps {
  /** How the last attempt to sign in ended. */
  loginResponse?: SessionResult | null
  /** Why it failed; the form shows it. */
  error?: Error | null
  children: ReactNode
}

/** The form card that waits for a single sign-on and takes a member who has signed in into the client. */
export function FormAuthContainer({ loginResponse, error, children }: FormAuthContainerProps) {
  const { setLoggedIn } = useRootContext()
  const { savedRedirect, wait, setWait, endedWaits } = useLoginContext()
  const { showError } = useFormToast()
  const navigate = useNavigate()

  // All in one step: the sign-in screens would send the new route back, and the client doesn't know theirs, also not
  // when the member goes back.
  const enter = (path?: string) => {
    keepWantedPath('/') // it has served, or the server names another
    void navigate(ownPath(path), { replace: true })
    setLoggedIn(true)
    setWait(false)
  }
  const enterWithStoredKeys = useEffectEvent(() => {
    if (cookiesLoggedIn()) enter(savedRedirect)
  })
  const enterAfterSignIn = useEffectEvent(({ redirect }: SessionResult) =>
    enter(redirect === '/' ? savedRedirect : redirect),
  )
  const giveUp = useEffectEvent(() => {
    setWait(false)
    if (!cookiesLoggedIn()) showError(TIMEOUT)
  })

  const seenWaits = useRef(endedWaits)
  useEffect(() => {
    const hasWaited = seenWaits.current !== endedWaits
    seenWaits.current = endedWaits
    if (loginResponse?.success) enterAfterSignIn(loginResponse)
    else if (hasWaited) enterWithStoredKeys()
  }, [loginResponse, endedWaits])

  useEffect(() => {
    if (wait && error) setWait(false)
  }, [wait, error, setWait])

  // One sign-in brings all tabs back. Who has only opened the form signs in as they like.
  useEffect(() => onNewsOfOtherTabs('signed in', () => isSomebodyExpected() && enterWithStoredKeys()), [])

  useEffect(() => {
    if (!wait) return
    const timers = [setTimeout(() => giveUp(), WAIT_TIMEOUT)]
    const handleResume = () => timers.push(setTimeout(() => enterWithStoredKeys(), KEYS_DELAY))
    // Back from the provider's page by the browser's own button: the page stands as it was left.
    const handlePageShow = ({ persisted }: PageTransitionEvent) => persisted && setWait(false)
    document.addEventListener('resume', handleResume)
    window.addEventListener('pageshow', handlePageShow)
    return () => {
      for (const timer of timers) clearTimeout(timer)
      document.removeEventListener('resume', handleResume)
      window.removeEventListener('pageshow', handlePageShow)
    }
  }, [wait, setWait])

  return (
    <FormContainer wait={wait} onCancel={() => setWait(false)}>
      {children}
    </FormContainer>
  )
}
