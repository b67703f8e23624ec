import { isUnanswered } from 'kits/http/HttpError'
import { useState } from 'react'
import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { useLoginContext } from '../LoginContext'
import { useLoginWithAuthTypeCheck } from './useLoginWithAuthTypeCheck'

interface Credentials {
  username: string
  password: string
}

/**
 * Signs a visitor in right after the step that gave them an account or a password. The server may have done it although it
 * seems to have failed: its answer gets lost, or the browser sends the request once more by itself, which is refused then. So
 * the way in is tried before a failure is told.
 */
export function useWithLogIn<Values extends { password: string; confirmPassword?: string }>(
  step: (values: Values) => Promise<SessionResult>,
  usernameOf: (values: Values) => string,
) {
  const { loginWithAuthTypeCheck, error } = useLoginWithAuthTypeCheck()
  const [loading, setLoading] = useState(false)
  const [stepError, setStepError] = useState<Error | null>(null)
  /** The names and passwords for which the step is done. */
  const [done] = useState(() => new Set<string>())
  const { refusedTries } = useLoginContext()

  const tryAfterFailure = async (values: Values, credentials: Credentials, result: SessionResult) => {
    // Nobody has asked for it, and servers may lock who tries too often: the same fields get one try, also when their form is
    // left and opened again. They get another after a request without an answer, which the server may still have been at.
    const failure = JSON.stringify([values, isUnanswered(result.error)])
    const { password, confirmPassword = password } = values
    if (result.isUnsent || confirmPassword !== password || refusedTries.has(failure)) return result
    const entry = await loginWithAuthTypeCheck({ ...credentials, isTrial: true })
    if (entry.success || isUnanswered(entry.error)) return entry
    if (!entry.error) refusedTries.add(failure)
    return result
  }
  const attempt = async (values: Values): Promise<SessionResult> => {
    const credentials = { username: usernameOf(values), password: values.password }
    const key = JSON.stringify(credentials)
    // It can be done only once: where the sign-in alone has failed, the next attempt begins there.
    const result = done.has(key) ? { success: true } : await step(values)
    if (result.success) {
      done.add(key)
      return loginWithAuthTypeCheck(credentials)
    }
    const outcome = await tryAfterFailure(values, credentials, result)
    setStepError(outcome.error ?? null)
    return outcome
  }

  return {
    async run(values: Values) {
      setLoading(true)
      setStepError(null)
      const result = await attempt(values)
      setLoading(false)
      return result
    },
    loading,
    error: loading ? null : (stepError ?? error),
    /** Why it isn't known to be done. */
    stepError,
  }
}
