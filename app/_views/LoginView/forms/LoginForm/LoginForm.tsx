import type { SubmitEvent } from 'react'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import { useLoginWithAuthTypeCheck } from '~/graphql/hooks/session/mutations/useLoginWithAuthTypeCheck'
import { FormAuthContainer } from '../FormContainer/FormAuthContainer'
import { DefaultLoginForm } from './DefaultLoginForm'

export function LoginForm() {
  const { username } = useLoginContext()
  const { loginWithAuthTypeCheck, loading, error, response } = useLoginWithAuthTypeCheck()

  const handleSubmit = (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    const password = new FormData(event.currentTarget).get('password')
    clearCacheStorage()
    // Without the field no password is sent at all, which the server tells from an empty one.
    void loginWithAuthTypeCheck({ username, password: password === null ? undefined : String(password) })
  }
  return (
    <FormAuthContainer loginResponse={response}>
      <DefaultLoginForm onSubmit={handleSubmit} loading={loading} error={error} />
    </FormAuthContainer>
  )
}
