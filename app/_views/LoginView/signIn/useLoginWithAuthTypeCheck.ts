import { useGetUsernameAuthType } from '~/graphql/hooks/session/query/useGetUsernameAuthType'
import { useLogin } from './useLogin'

interface SignIn {
  username?: string
  password?: string
  /** Signs on without a user name: the tenant's identity provider knows who it is. */
  singleButtonSignOn?: 1
  /** Nobody has asked to sign in, but it may work: no failure is told, and no other page opened. An `error` says that nobody knows. */
  isTrial?: boolean
}

/** The one way in: finds the sign-in server of the user name, then signs in through it. */
export function useLoginWithAuthTypeCheck() {
  const lookup = useGetUsernameAuthType()
  const { login, loading, error, wait, response } = useLogin()

  const loginWithAuthTypeCheck = ({ username = '', password, singleButtonSignOn, isTrial }: SignIn) => {
    const authServer = lookup.getUsernameAuthType({ username, singleButtonSignOn })
    const credentials = singleButtonSignOn ? { singleButtonSignOn } : { username, password }
    return login({ credentials, authServer, isTrial })
  }
  // A failed lookup fails the sign-in too, whose text is one for members.
  return { loginWithAuthTypeCheck, loading: lookup.loading || loading, error, wait, response }
}
