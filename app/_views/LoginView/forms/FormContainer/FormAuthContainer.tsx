import { useHistory } from 'kits/router/AppRouter'
import { ownPath } from 'kits/router/ownPath'
import { type ReactNode, useEffect } from 'react'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { useRootContext } from '~/Root/RootContext'
import { FormContainer } from './FormContainer'

interface FormAuthContainerProps {
  /** How the last attempt to sign in ended. */
  loginResponse?: SessionResult | null
  children: ReactNode
}

/** The form card that moves a member who has signed in into the client. */
export function FormAuthContainer({ loginResponse, children }: FormAuthContainerProps) {
  const { setLoggedIn } = useRootContext()
  const { savedRedirect } = useLoginContext()
  const history = useHistory()

  useEffect(() => {
    if (!loginResponse?.success) return
    const { redirect } = loginResponse
    history.push(ownPath(redirect === '/' ? savedRedirect : redirect))
    setLoggedIn(true)
  }, [loginResponse, savedRedirect, history, setLoggedIn])

  return <FormContainer>{children}</FormContainer>
}
