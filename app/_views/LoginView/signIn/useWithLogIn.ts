import { isUnanswered } from 'kits/http/HttpError'
import { useState } from 'react'
import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { useLoginWithAuthTypeCheck } from './useLoginWithAuthTypeCheck'

/**
 * Signs a visitor in right after the step that gave them an account or a password. Once an answer to it has got lost, the
 * server may have done it, and would refuse to do it again: then the way in is tried before a failure is told.
 */
export function useWithLogIn<Values extends { password: string }>(
  step: (values: Values) => Promise<SessionResult>,
  usernameOf: (values: Values) => string,
) {
  const { loginWithAuthTypeCheck, error } = useLoginWithAuthTypeCheck()
  const [loading, setLoading] = useState(false)
  const [stepError, setStepError] = useState<Error | null>(null)
  /** Whether the step is done, by the name and the password that it was for. */
  const [outcomes] = useState(() => new Map<string, 'done' | 'in doubt'>())

  const attempt = async (values: Values): Promise<SessionResult> => {
    const credentials = { username: usernameOf(values), password: values.password }
    const key = JSON.stringify(credentials)
    // It can be done only once: where the sign-in alone has failed, the next attempt begins there.
    const result = outcomes.get(key) === 'done' ? { success: true } : await step(values)
    if (result.success) {
      outcomes.set(key, 'done')
      return loginWithAuthTypeCheck(credentials)
    }
    if (isUnanswered(result.error)) outcomes.set(key, 'in doubt')
    if (outcomes.has(key)) {
      const entry = await loginWithAuthTypeCheck({ ...credentials, isTrial: true })
      if (entry.success) return entry
      // Both are refused: it isn't done, and servers may lock who tries too often.
      if (!isUnanswered(result.error) && !entry.error) outcomes.delete(key)
    }
    setStepError(result.error ?? null)
    return result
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
    /** Why the step itself has failed. */
    stepError,
  }
}
