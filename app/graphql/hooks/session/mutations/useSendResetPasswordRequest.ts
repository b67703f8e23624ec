import { getRestClient } from '~/_helpers/getRestClient'
import { useTranslate } from '~/_translate/useTranslate'
import { askForHelp, refused, useSessionRequest } from '~/graphql/hooks/session/useSessionRequest'

const DEFAULT_ERROR = askForHelp('password_link_not_sent', 'There was an issue requesting your reset password.')

/** Has a link mailed that leads to a new password. */
export function useSendResetPasswordRequest() {
  const managedElsewhere = useTranslate({ id: 'login_error_remote_password_reset' })
  const { run, ...state } = useSessionRequest(async ({ username }: { username: string }) => {
    const { exists } = await getRestClient().get(`/login.json?reset_request=${encodeURIComponent(username)}`)
    return exists === 'local' ? { success: true } : refused(managedElsewhere)
  }, DEFAULT_ERROR)
  return { sendResetPasswordRequest: run, ...state }
}
