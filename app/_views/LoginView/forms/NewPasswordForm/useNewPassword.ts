/*
 * Checks the address, resets the password and signs in, and keeps what the form shows meanwhile.
 * `setNewPassword` clears the old messages and runs `attempt`, whose steps follow one another:
 * address check, comparison of the passwords, then reset and sign-in in one. `sendPwReset` asks
 * for another link instead. Both go through `run`, so `underWay` names the one that is busy.
 */
import { isUnanswered } from 'kits/http/HttpError'
import { useState } from 'react'
import { useLocation } from 'react-router'
import { getRestClient } from '~/_helpers/getRestClient'
import { PhraseError } from '~/_translate/PhraseError'
import { useTranslate } from '~/_translate/useTranslate'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import { useWithLogIn } from '~/_views/LoginView/signIn/useWithLogIn'
import { DEFAULT_ERROR } from '~/graphql/hooks/session/mutations/useResetPassword'
import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { useResetPassword } from '~/graphql/hooks/session/sessionHooksIndex'
import { useFormToast } from '../useFormToast'

/** Whether the member has confirmed their email address. */
async function hasValidEmail(username: string): Promise<boolean> {
  // Encoding keeps a name such as `b&n+1` whole: a bare `&` would end the parameter and a bare `+`
  // would be read as a space.
  const { email } = await getRestClient().get(`/validate/0/login.json?username=${encodeURIComponent(username)}`)
  // An answer without `email`, or with an empty list, counts as not confirmed.
  return email?.[0]?.valid === true
}

/** Has another link mailed that leads to this form. */
const mailNewLink = (username: string) =>
  getRestClient().get(`/login.json?email=${encodeURIComponent(username)}&send_pw_reset_email=1`)

export interface TypedPasswords {
  password: string
  confirmPassword: string
}

/** Sets a password with the token of a mailed link, then signs in with it. */
export function useNewPassword() {
  const { username } = useLoginContext()
  // Is null when the address carries no token; the reset is then still sent, with null.
  const token = new URLSearchParams(useLocation().search).get('token')
  const { resetPassword } = useResetPassword()
  const { run: resetAndLogIn, stepError, ...entering } = useWithLogIn(resetPassword, ({ username }) => username)
  const [underWay, setUnderWay] = useState<'password' | 'link'>()
  const [entry, setEntry] = useState<SessionResult | null>(null)
  // Holds failures found in this hook; those of the reset and the sign-in come in
  // `entering.error`.
  const [error, setError] = useState<Error | null>(null)
  // Once a new link is mailed, the error about the old one and the button for another are hidden,
  // until an attempt gets as far as the reset again.
  const [hasNewLink, setHasNewLink] = useState(false)
  const [isInvalidEmail, setInvalidEmail] = useState(false)
  const { showMessage, showError } = useFormToast()
  const newLinkSent = useTranslate({ id: 'expired_token_new_email_sent' })
  const newLinkFailed = useTranslate({ id: 'expired_token_email_error' })

  const attempt = async ({ password, confirmPassword }: TypedPasswords) => {
    // An unconfirmed address raises the hint but doesn't stop the reset. A check that throws does:
    // `attempt` ends here and its caller sets the error.
    setInvalidEmail(!(await hasValidEmail(username)))
    if (password !== confirmPassword) return setError(new PhraseError('passwords_differ', 'Password Mismatch'))
    setHasNewLink(false)
    const { success } = await resetAndLogIn({ username, password, token })
    if (success) setEntry({ success })
  }
  // Expects work that doesn't reject, as both callers see to: after a rejection `underWay` would
  // stay set and the buttons disabled.
  const run = async (name: typeof underWay, work: Promise<unknown>) => {
    setUnderWay(name)
    await work
    setUnderWay(undefined)
  }

  // While a password is being set no error is shown. Otherwise the hook's own error goes before
  // that of the reset and sign-in.
  return {
    setNewPassword(typed: TypedPasswords) {
      setInvalidEmail(false)
      setError(null)
      // A failure without an answer is shown as it is; others, such as a check answered with 500,
      // become the general text about resetting.
      return run(
        'password',
        attempt(typed).catch((failure) => setError(isUnanswered(failure) ? failure : DEFAULT_ERROR)),
      )
    },
    sendPwReset: () =>
      run(
        'link',
        mailNewLink(username).then(
          () => {
            showMessage(newLinkSent)
            setHasNewLink(true)
            setError(null)
          },
          () => showError(newLinkFailed),
        ),
      ),
    /** Both buttons rest meanwhile. */
    underWay,
    entry,
    error: underWay === 'password' ? null : (error ?? (hasNewLink ? null : entering.error)),
    isPwResetError: !!stepError && !hasNewLink,
    isInvalidEmail,
  }
}
