import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { useLoginWithAuthTypeCheck } from './useLoginWithAuthTypeCheck'

interface Step<Values> {
  run: (values: Values) => Promise<SessionResult>
  loading: boolean
  error: Error | null
}

/** Signs a visitor in right after the step that gave them an account. */
export function useWithLogIn<Values extends { password: string }>(
  step: Step<Values>,
  usernameOf: (values: Values) => string,
) {
  const { loginWithAuthTypeCheck, loading, error } = useLoginWithAuthTypeCheck()
  return {
    run: async (values: Values) => {
      const result = await step.run(values)
      if (!result.success) return result
      return loginWithAuthTypeCheck({ username: usernameOf(values), password: values.password })
    },
    loading: step.loading || loading,
    error: step.error ?? error,
  }
}
