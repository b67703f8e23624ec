import { nativeShell } from 'kits/session-native/nativeShell'
import { getRestClient } from '~/_helpers/getRestClient'
import { CONFIG } from '~/config/config'
import { askForHelp, refused, useSessionRequest } from '~/graphql/hooks/session/useSessionRequest'

const DEFAULT_ERROR = askForHelp('account_not_made', 'There was an issue signing up.')

export interface JoinValues {
  email: string
  password: string
  confirmPassword: string
}

async function send({ email, password, confirmPassword }: JoinValues) {
  const { new_user_info: keys, error } = await getRestClient().post(
    `${CONFIG.loginPluginUrl}/public_user_create.json`,
    {
      email,
      pw1: password,
      pw2: confirmPassword,
      appName: nativeShell().build?.bundleId ?? 'com.brevanto.brv1',
    },
  )
  // The keys only prove that the account is there: the sign-in that follows brings its own.
  if (keys?.session_key && keys.shared_key) return { success: true }
  return error ? refused(error) : { success: false, error: DEFAULT_ERROR }
}

/** Gives a visitor an account. */
export function useJoin() {
  const { run, ...state } = useSessionRequest(send, DEFAULT_ERROR)
  return { join: run, ...state }
}
