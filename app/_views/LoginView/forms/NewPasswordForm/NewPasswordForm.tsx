import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import type { SubmitEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import { CONFIG } from '~/config/config'
import { FormButton } from '../FormButton'
import { FormAuthContainer } from '../FormContainer/FormAuthContainer'
import { FormError } from '../FormError'
import { FormField } from '../FormField'
import { typedValues } from '../typedValues'
import { useNewPassword } from './useNewPassword'

const Heading = styled(T4)(({ theme }) => ({
  marginBottom: '1rem',
  color: theme.color.neutral[600],
  textAlign: 'center',
}))

/** Where a mailed link leads: a member who lost their password chooses another one. */
export function NewPasswordForm() {
  const { username, setUsername } = useLoginContext()
  const { setNewPassword, sendPwReset, ...state } = useNewPassword()

  const handleSubmit = (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    void setNewPassword(typedValues<'password' | 'confirmPassword'>(event.currentTarget))
  }
  return (
    <FormAuthContainer loginResponse={state.entry} error={state.loginError}>
      <form onSubmit={handleSubmit}>
        <Heading as="h1">
          <Translate id="password_reset_header" />
        </Heading>
        <FormField
          name="email"
          phrase="email"
          autoComplete="username"
          value={username}
          onChange={(event) => setUsername(event.target.value)}
        />
        <FormField name="password" type="password" phrase="login_password" autoComplete="new-password" />
        <FormField name="confirmPassword" type="password" phrase="login_confirm_password" autoComplete="new-password" />
        <FormButton text={<Translate id="create_password" />} disabled={state.loading} />
        {state.isInvalidEmail ? (
          <>
            <FormError>
              <Translate id="invalid_email_error" />
            </FormError>
            <FormButton
              type="button"
              secondary
              text={<Translate id="validate_email" />}
              onClick={() => openExternal(CONFIG.validateEmailUrl)}
            />
          </>
        ) : (
          <>
            {state.error && <FormError error={state.error} />}
            {state.isPwResetError && (
              <FormButton
                type="button"
                secondary
                text={<Translate id="login_send_pw_reset" />}
                disabled={state.loading}
                onClick={sendPwReset}
              />
            )}
          </>
        )}
      </form>
    </FormAuthContainer>
  )
}
