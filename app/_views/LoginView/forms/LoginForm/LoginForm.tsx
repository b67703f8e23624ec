/*
 * Chooses the login form for the tenant and, for the default one, connects it to the sign-in hook.
 * The user name comes from the login context, whereas the password is read from the submitted
 * form.
 */
import type { SubmitEvent } from 'react'
import { useLocation } from 'react-router'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import { LoginFormVersion } from '~/_views/LoginView/LoginFormVersion'
import { useLoginWithAuthTypeCheck } from '~/_views/LoginView/signIn/useLoginWithAuthTypeCheck'
import { DefaultLoginForm } from './DefaultLoginForm'
import { SingleButtonLoginForm } from './SingleButtonLoginForm'

/** The forms that some tenants have in place of the default one. */
const loginFormMap = { [LoginFormVersion.pellin]: SingleButtonLoginForm }

function PasswordLogin() {
  const { username } = useLoginContext()
  const { loginWithAuthTypeCheck, loading, error, response } = useLoginWithAuthTypeCheck()

  const handleSubmit = (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    const password = new FormData(event.currentTarget).get('password')
    clearCacheStorage()
    // Without the field no password is sent at all, which the server tells from an empty one.
    void loginWithAuthTypeCheck({ username, password: password === null ? undefined : String(password) })
  }
  return <DefaultLoginForm onSubmit={handleSubmit} loading={loading} error={error} loginResponse={response} />
}

export function LoginForm() {
  const { formAlternativeVersion } = useLoginContext()
  // Any value that isn't empty counts, even `0`; without the parameter this is null and the
  // tenant's own form may appear.
  const isDefaultWanted = new URLSearchParams(useLocation().search).get('ignoreAlternateVersion')
  // A version that has no entry in the map ends up at `PasswordLogin` as well.
  const Form = (!isDefaultWanted && formAlternativeVersion && loginFormMap[formAlternativeVersion]) || PasswordLogin
  return <Form />
}
