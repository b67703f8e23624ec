import { useGetUsernameAuthType } from '~/graphql/hooks/session/query/useGetUsernameAuthType'
import { type Credentials, useLogin } from './useLogin/useLogin'

/** The one way in: finds the sign-in server of the user name, then signs in through it. */
export function useLoginWithAuthTypeCheck() {
  const lookup = useGetUsernameAuthType()
  const { login, loading, error, response } = useLogin()
  return {
    loginWithAuthTypeCheck: async (credentials: Credentials) =>
      login({ credentials, authServer: await lookup.getUsernameAuthType(credentials) }),
    loading: lookup.loading || loading,
    error,
    response,
  }
}
