/*
 * Sends the user name and the personal details of a prepared account together with a new password,
 * and signs the member in with the same step. The user name comes from the login context, the
 * other values are read from the form on submit. A success is stored as `entry` and handed to
 * `FormAuthContainer`; a failure arrives through the hook's `error`.
 */
import { type SubmitEvent, useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import { loginRoutes } from '~/_views/LoginView/loginRoutes'
import { useClaimAccountAndAutoLogIn } from '~/_views/LoginView/signIn/useClaimAccountAndAutoLogIn'
import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { FormButton } from '../FormButton'
import { FormAuthContainer } from '../FormContainer/FormAuthContainer'
import { FormError } from '../FormError'
import { FormField } from '../FormField'
import { Link } from '../Link'
import { typedValues } from '../typedValues'
import { UsernameField } from '../UsernameField'

/**
 * These have to match the `name` attributes of the fields below. The compiler doesn't compare the
 * two, so rename them together.
 */
type FieldName = 'dateOfBirth' | 'email' | 'phoneNumber' | 'password' | 'confirmPassword'

/** Hands a prepared account over to its member, and leads them in. */
export function ClaimAccountForm() {
  // Shared with the other signed-out screens, so a name typed there is already filled in here.
  // That is why it isn't among the field names above.
  const { username } = useLoginContext()
  const { claimAccountAndAutoLogIn, loading, error } = useClaimAccountAndAutoLogIn()
  // Stays null until a claim has succeeded.
  const [entry, setEntry] = useState<SessionResult | null>(null)

  const handleSubmit = async (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    // The form is read while the arguments are put together, hence before the wait, when
    // `currentTarget` is still set. Both passwords go along as typed.
    const { success } = await claimAccountAndAutoLogIn({ username, ...typedValues<FieldName>(event.currentTarget) })
    // A failure leaves `entry` as it is; `error` then reaches the container and the message under
    // the button.
    if (success) setEntry({ success })
  }
  return (
    <FormAuthContainer loginResponse={entry} error={error}>
      <form onSubmit={handleSubmit}>
        <UsernameField phrase="employee_id" />
        <FormField name="dateOfBirth" phrase="date_of_birth" autoComplete="bday" />
        <FormField name="email" type="email" phrase="email_address" autoComplete="email" />
        <FormField name="phoneNumber" type="tel" phrase="phone_number" autoComplete="tel" />
        <FormField name="password" type="password" phrase="login_password" autoComplete="new-password" />
        <FormField name="confirmPassword" type="password" phrase="login_confirm_password" autoComplete="new-password" />
        <FormButton text={<Translate id="join_now" />} disabled={loading} />
        {error && <FormError error={error} />}
        <Link to={loginRoutes.login}>
          <Translate id="back_arrows" />
        </Link>
      </form>
    </FormAuthContainer>
  )
}
