/*
 * Asks for the mail with the reset link, for the name held in the login context. After success a
 * notice takes the place of the form. After a failure the visitor is led back to the sign-in form,
 * where the context still has the name they typed, and a toast tells the reason.
 */
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { type SubmitEvent, useState } from 'react'
import { useNavigate } from 'react-router'
import { Translate } from '~/_translate/Translate'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import { loginRoutes } from '~/_views/LoginView/loginRoutes'
import { useSendResetPasswordRequest } from '~/graphql/hooks/session/sessionHooksIndex'
import { FormButton } from '../FormButton'
import { FormAuthContainer } from '../FormContainer/FormAuthContainer'
import { FormDescription } from '../FormDescription'
import { Link } from '../Link'
import { UsernameField } from '../UsernameField'
import { useFormToast } from '../useFormToast'

/** Has a link mailed that leads to a new password. */
export function SendResetPasswordRequestForm() {
  const { password_reset_override } = useAppSettings()
  const { username } = useLoginContext()
  const { sendResetPasswordRequest, loading } = useSendResetPasswordRequest()
  const [success, setSuccess] = useState(false)
  const { showError } = useFormToast()
  const navigate = useNavigate()

  const handleSubmit = async (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    // Where the tenant's settings name a page of their own for this, that page opens and no
    // request is sent; the form stays as it is.
    if (password_reset_override) return void openExternal(password_reset_override)
    const { error } = await sendResetPasswordRequest({ username })
    // From here on `success` is never set back, so another request needs a new visit to this
    // screen.
    if (!error) return setSuccess(true)
    // A toast, not an error in the form, because the next line leaves this screen and would take
    // such an error with it.
    showError(error)
    void navigate(loginRoutes.login)
  }
  return (
    <FormAuthContainer>
      {success ? (
        <FormDescription role="status">
          <Translate id="password_reset_complete" />
        </FormDescription>
      ) : (
        <form onSubmit={handleSubmit}>
          <FormDescription>
            <Translate id="enter_email_reset" />
          </FormDescription>
          <UsernameField name="username" phrase="login_msg_email_or_usr" />
          <FormButton text={<Translate id="login_send_pw_reset" />} disabled={loading} />
        </form>
      )}
      <Link to={loginRoutes.login}>
        <Translate id={success ? 'return_to_login' : 'back_arrows'} />
      </Link>
    </FormAuthContainer>
  )
}
