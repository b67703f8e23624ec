/*
 * Carries one sign-in from the sign-in server, which the caller passes as a promise, to its
 * outcome. A password is posted and the keys of the answer stored, while the single sign-on types
 * go on to other pages, in the browser or through the phone shell. These ways end in `settle`,
 * which sets the state and returns the same result to the caller. What comes back from outside
 * arrives later, through the shared setters or, on a fresh page, through the message cookie.
 */
import { isUnanswered } from 'kits/http/HttpError'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useHandleOpenURL } from 'kits/session-native/deepLinks'
import { clearSessionKeys, cookiesLoggedIn, deleteCookies, getCookie, setCookie } from 'kits/session-native/keyStore'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { useFailureText } from 'kits/settings-theme/failureText'
import { useEffect, useState } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'
import { useTranslate } from '~/_translate/useTranslate'
import { statusOf } from '~/graphql/client/errorsOf'
import { isRefusal } from '~/graphql/client/failurePhrase'
import type { AuthServer, SessionResult } from '~/graphql/hooks/session/SessionResult'
import { useTrackExternalLoginFailure } from '~/graphql/hooks/tracking/mutations/useTrackExternalLoginFailure'
import { OUTSIDE_MESSAGE, useLoginContext } from '../LoginContext'
import { openExternalSSOWindow } from './openExternalSSOWindow'
import { openInAppSSOWindow } from './openInAppSSOWindow'
import { type Credentials, SSO_AUTH_TYPES, ssoAddress } from './ssoAddress'

const outsideFailure = () => {
  const message = getCookie(OUTSIDE_MESSAGE)
  return message ? new Error(message) : null
}

/** Signs in with a password, or hands over to the pages of a single sign-on. */
export function useLogin() {
  const defaultError = useTranslate({ id: 'login_error_message' })
  const notStored = useTranslate({
    id: 'login_not_stored',
    defaultText:
      'Your browser lets this page store nothing, so you can’t be signed in. Please allow cookies for it and try again.',
  })
  const failureText = useFailureText()
  const { wait, setWait } = useLoginContext()
  const { trackExternalLoginFailure } = useTrackExternalLoginFailure()
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState(outsideFailure)
  const [response, setResponse] = useState<SessionResult | null>(null)
  useHandleOpenURL({ setError, setResponse, setWait })
  const hasLeft = useIsGone()
  useEffect(() => deleteCookies([OUTSIDE_MESSAGE]), []) // shown now, and no reason for the next failure

  const settle = (result: SessionResult) => {
    deleteCookies([OUTSIDE_MESSAGE])
    setLoading(false)
    setError(result.error ?? null)
    setResponse(result)
    return result
  }
  const fail = (message?: string) => {
    // The first text found wins: the one given, then the one left by the sign-on pages, then the
    // general phrase. It has to be read before `settle`, which deletes the cookie.
    const failure = message ? new Error(message) : (outsideFailure() ?? new Error(defaultError))
    trackExternalLoginFailure({ params: { error: String(failure) } })
    return settle({ success: false, error: failure })
  }

  const signOnElsewhere = (credentials: Credentials, { settings }: AuthServer) => {
    const ssoAuthNativeUrl = ssoAddress(credentials)
    if (!isNativeShell()) {
      // Another tab's session would be found before the one that the member comes back with.
      clearSessionKeys()
      window.location.assign(ssoAuthNativeUrl)
      const failure = outsideFailure()
      if (failure) return settle({ success: false, error: failure })
    } else if (settings?.webViewCapable) openInAppSSOWindow({ ssoAuthNativeUrl, setResponse, setWait, setError })
    else openExternalSSOWindow({ ssoAuthNativeUrl })
    // Neither success nor failure yet: the result has no error, and `wait` stays on until the
    // window or the link reports back.
    setWait(true)
    return settle({ success: false })
  }

  const login = async (request: {
    credentials: Credentials
    authServer: Promise<AuthServer>
    isTrial?: boolean
  }): Promise<SessionResult> => {
    const { credentials, isTrial } = request
    // A trial ends without an error text and without a report to the server, as nobody has asked
    // for it.
    const refuse = (message?: string) => (isTrial ? settle({ success: false }) : fail(message))
    setLoading(true)
    setError(null)
    try {
      // Awaited inside the `try`, so a failed lookup ends like a failed login request.
      const authServer = await request.authServer
      // Who has turned to another form meanwhile must not be signed in unseen.
      if (hasLeft.current) return settle({ success: false })
      if (SSO_AUTH_TYPES.includes(authServer.type)) return isTrial ? refuse() : signOnElsewhere(credentials, authServer)
      const { auth_info: keys, params } = await getRestClient().post('/login.json', credentials)
      if (!keys?.session_key || !keys.shared_key) return refuse(params?.error_msg)
      if (hasLeft.current) return settle({ success: false })
      clearSessionKeys() // another tab may keep a session there to return to, which is not this member's
      setCookie('session_key', keys.session_key)
      setCookie('shared_key', keys.shared_key)
      // Setting a cookie doesn't fail when the browser refuses it, so the result is checked before
      // success is told.
      if (!cookiesLoggedIn()) return refuse(notStored)
      return settle({ success: true, redirect: keys.redirect_url })
    } catch (failure) {
      // A server that has had too many tries wants no other one of these, either.
      const isJudged = isRefusal(failure) || statusOf(failure) === 429
      // For a trial, an `error` means that the question is still open. A refusal or a 429 leaves
      // it undefined, and `useWithLogIn` then notes the try as refused; after a 500 it is set, and
      // the same fields may be tried again.
      if (isTrial) return { ...refuse(), error: isJudged ? undefined : (failure as Error) }
      return fail(isUnanswered(failure) ? failureText(failure) : undefined)
    }
  }
  return { login, loading, error, wait, response }
}
