/*
 * Draws the login form with user name and password, and leaves the signing in to its parent. The
 * parent gets the submit event and returns the state of the request as props: the button rests
 * while it loads, an error stands below it, and a successful response makes `FormAuthContainer`
 * open the client. The native shell also gets a link back to its start screen.
 */
import { isNativeShell } from 'kits/session-native/nativeShell'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import type { SubmitEventHandler } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { loginRoutes } from '~/_views/LoginView/loginRoutes'
import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { FormButton } from '../FormButton'
import { FormAuthContainer } from '../FormContainer/FormAuthContainer'
import { FormError } from '../FormError'
import { FormField } from '../FormField'
import { Link } from '../Link'
import { UsernameField } from '../UsernameField'

interface DefaultLoginFormProps {
  /**
   * The handler finds the password in the form element by the field name `password`, so that name
   * must stay the same on both sides.
   */
  onSubmit: SubmitEventHandler<HTMLFormElement>
  loading: boolean
  /**
   * Does two things: it is shown below the button, and it ends a wait in the container.
   */
  error: Error | null
  loginResponse: SessionResult | null
}

export function DefaultLoginForm({ onSubmit, loading, error, loginResponse }: DefaultLoginFormProps) {
  const { hide_password_field } = useAppSettings()
  // Compared with the text of the error, not with a code: the hidden field opens only if the
  // message equals this phrase in the current language.
  const enterPassword = useTranslate({ id: 'enter_password' })
  // A tenant may ask for the user name alone, until its server wants the password too.
  const showPassword = !hide_password_field || error?.message === enterPassword

  return (
    <FormAuthContainer loginResponse={loginResponse} error={error}>
      <form onSubmit={onSubmit}>
        <UsernameField name="username" phrase="login_msg_email_or_usr" />
        {showPassword && (
          <FormField
            name="password"
            type="password"
            phrase="login_password"
            autoComplete="current-password"
            required={false}
            autoFocus={!!hide_password_field} // the server has just asked for it
          />
        )}
        <FormButton text={<Translate id="log_in" />} disabled={loading} />
        {error && <FormError error={error} />}
      </form>
      <Link to={loginRoutes.sendResetPasswordRequest} style={{ textDecoration: 'underline' }}>
        <Translate id="login_no_access" />
      </Link>
      {isNativeShell() && (
        <Link to={loginRoutes.main}>
          <Translate id="back_arrows" />
        </Link>
      )}
    </FormAuthContainer>
  )
}
