import { getRestClient } from '~/_helpers/getRestClient'
import { CONFIG } from '~/config/config'
import { askForHelp, useSessionRequest } from '~/graphql/hooks/session/useSessionRequest'

const DEFAULT_ERROR = askForHelp('access_not_requested', 'There was an issue requesting access.')

interface AccessValues {
  email: string
  name: string
  message: string
}

async function send({ email, name, message }: AccessValues) {
  await getRestClient().post(`${CONFIG.loginPluginUrl}/contact_us_app.json`, { email, name, helpWords: message })
  return { success: true }
}

export function useRequestAccess() {
  const { run, ...state } = useSessionRequest(send, DEFAULT_ERROR)
  return { requestAccess: run, ...state }
}
