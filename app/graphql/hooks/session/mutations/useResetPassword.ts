import { getRestClient } from '~/_helpers/getRestClient'
import { useTranslate } from '~/_translate/useTranslate'
import { askForHelp, refused, useSessionRequest } from '~/graphql/hooks/session/useSessionRequest'

export const DEFAULT_ERROR = askForHelp('password_not_reset', 'There was an issue resetting your password.')

interface ResetValues {
  username: string
  password: string
  /** From the mailed link. */
  token: string | null
}

/** Sets a new password. */
export function useResetPassword() {
  const expired = useTranslate({ id: 'expired_token' })
  const rejected = useTranslate({ id: 'pass_error_reset' })
  const { run, ...state } = useSessionRequest(async ({ username, password, token }: ResetValues) => {
    const answer = await getRestClient().put('/login.json?', { username, password, pw_token: token })
    if (answer.token_mismatch) return refused(expired)
    return answer.errors ? refused(rejected) : { success: true }
  }, DEFAULT_ERROR)
  return { resetPassword: run, ...state }
}
