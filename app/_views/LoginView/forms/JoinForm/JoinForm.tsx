/*
 * Takes email, password and its repetition, creates the account and signs the new member in with
 * one call. A success goes to `FormAuthContainer` as `entry`, and the container then opens the
 * client. A failure that the server has answered with leads to the login screen, while an
 * unanswered request leaves the form as it is, with the error below the button.
 */
import { isUnanswered } from 'kits/http/HttpError'
import { type SubmitEvent, useState } from 'react'
import { useNavigate } from 'react-router'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { loginRoutes } from '~/_views/LoginView/loginRoutes'
import { useJoinAndAutoLogIn } from '~/_views/LoginView/signIn/useJoinAndAutoLogIn'
import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { FormButton } from '../FormButton'
import { FormAuthContainer } from '../FormContainer/FormAuthContainer'
import { FormError } from '../FormError'
import { FormField } from '../FormField'
import { Link } from '../Link'
import { typedValues } from '../typedValues'
import { useFormToast } from '../useFormToast'
import { AgreeToTerms } from './AgreeToTerms'

/** Gives a visitor an account, and leads them in. */
export function JoinForm() {
  const { joinAndAutoLogIn, loading, error } = useJoinAndAutoLogIn()
  // Stays null until the sign-in succeeds; the new object is what sets off the container's effect.
  // It carries no redirect, so the member arrives at `/`.
  const [entry, setEntry] = useState<SessionResult | null>(null)
  const welcome = useTranslate({ id: 'welcome_msg' })
  const { showError } = useFormToast()
  const navigate = useNavigate()

  const handleSubmit = async (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    // The fields are read before the `await`, because `currentTarget` is null once the event has
    // been handled.
    const { email, password, confirmPassword } = typedValues<'email' | 'password' | 'confirmPassword'>(
      event.currentTarget,
    )
    const { success, error: failure } = await joinAndAutoLogIn({ email, password, confirmPassword })
    if (success) setEntry({ success })
    // Without a reason it is no failure: a single sign-on has taken over. Where nobody has answered, they can try again here.
    else if (failure && !isUnanswered(failure)) {
      // The error box would go together with this form, so the reason is given to the toast
      // instead.
      void navigate(loginRoutes.login)
      showError(failure)
    }
  }
  return (
    <FormAuthContainer loginResponse={entry} error={error}>
      <form onSubmit={handleSubmit}>
        <FormField name="email" type="email" phrase="email" autoComplete="username" />
        <FormField
          name="password"
          type="password"
          label={welcome}
          phrase="create_new_password"
          autoComplete="new-password"
        />
        <FormField name="confirmPassword" type="password" phrase="login_confirm_password" autoComplete="new-password" />
        <AgreeToTerms />
        <FormButton text={<Translate id="join_now" />} disabled={loading} />
        {error && <FormError error={error} />}
        <Link goBack>
          <Translate id="back_arrows" />
        </Link>
      </form>
    </FormAuthContainer>
  )
}
