/*
 * Shows the form where a member picks a new password, typed twice, and leaves the work to
 * `useNewPassword`. The two passwords go to the hook straight from the submitted form, while the
 * user name takes another way: `UsernameField` writes it into the login context, from which the
 * hook reads it. What comes back decides what stands below the main button: a hint with a way to
 * confirm the address, or the error and, where the reset itself failed, a button for another link.
 */
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import type { SubmitEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { loginRoutes } from '~/_views/LoginView/loginRoutes'
import { CONFIG } from '~/config/config'
import { FormButton } from '../FormButton'
import { FormAuthContainer } from '../FormContainer/FormAuthContainer'
import { FormError } from '../FormError'
import { FormField } from '../FormField'
import { Link } from '../Link'
import { typedValues } from '../typedValues'
import { UsernameField } from '../UsernameField'
import { useNewPassword } from './useNewPassword'

const Heading = styled(T4)(({ theme }) => ({
  marginBottom: '1rem',
  color: theme.color.neutral[600],
  textAlign: 'center',
}))

/** Where a mailed link leads: a member who lost their password chooses another one. */
export function NewPasswordForm() {
  const { setNewPassword, sendPwReset, ...state } = useNewPassword()

  // The listener of `UsernameField` sits on the form element and runs before React's handler. Its
  // `flushSync` renders again first, so the `setNewPassword` called here already knows a name that
  // a password manager filled in.
  const handleSubmit = (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    // The promise can be dropped because the hook turns a failure into its `error` state. The form
    // also holds `email`, which the type argument leaves out.
    void setNewPassword(typedValues<'password' | 'confirmPassword'>(event.currentTarget))
  }
  return (
    <FormAuthContainer loginResponse={state.entry} error={state.error}>
      <form onSubmit={handleSubmit}>
        <Heading as="h1">
          <Translate id="password_reset_header" />
        </Heading>
        <UsernameField name="email" phrase="email" />
        <FormField name="password" type="password" phrase="login_password" autoComplete="new-password" />
        <FormField name="confirmPassword" type="password" phrase="login_confirm_password" autoComplete="new-password" />
        <FormButton
          text={<Translate id="create_password" />}
          disabled={!!state.underWay}
          loading={state.underWay === 'password'}
        />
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
                disabled={!!state.underWay}
                loading={state.underWay === 'link'}
                onClick={sendPwReset}
              />
            )}
          </>
        )}
      </form>
      <Link to={loginRoutes.login}>
        <Translate id="back_arrows" />
      </Link>
    </FormAuthContainer>
  )
}
