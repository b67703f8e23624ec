import { useGetUsernameAuthType } from '~/graphql/hooks/session/query/useGetUsernameAuthType'
import { useLogin } from './useLogin'

interface SignIn {
  username?: string
  password?: string
  /** Signs on without a user name: the tenant's identity provider knows who it is. */
  singleButtonSignOn?: 1
}

/** The one way in: finds the sign-in server of the user name, then signs in through it. */
export function useLoginWithAuthTypeCheck() {
  const lookup = useGetUsernameAuthType()
  const { login, loading, error, wait, response } = useLogin()

  const loginWithAuthTypeCheck = ({ username = '', password, singleButtonSignOn }: SignIn) => {
    const authServer = lookup.getUsernameAuthType({ username, singleButtonSignOn })
    return login({ credentials: singleButtonSignOn ? { singleButtonSignOn } : { username, password }, authServer })
  }
  // A failed lookup fails the sign-in too, whose text is one for members.
  return { loginWithAuthTypeCheck, loading: lookup.loading || loading, error, wait, response }
}
