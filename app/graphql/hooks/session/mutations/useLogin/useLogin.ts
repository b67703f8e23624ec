import { setCookie } from 'kits/session-native/keyStore'
import { useState } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'
import { useTranslate } from '~/_translate/useTranslate'
import type { AuthServer, SessionResult } from '~/graphql/hooks/session/SessionResult'

export interface Credentials {
  username: string
  password?: string
}

/** Signs in with a password and keeps the session keys. */
export function useLogin() {
  const defaultError = useTranslate({ id: 'login_error_message' })
  const [loading, setLoading] = useState(false)
  const [response, setResponse] = useState<SessionResult | null>(null)

  const settle = (result: SessionResult) => {
    setLoading(false)
    setResponse(result)
    return result
  }
  const login = async (request: { credentials: Credentials; authServer?: AuthServer }): Promise<SessionResult> => {
    setLoading(true)
    setResponse(null)
    try {
      if (!request.authServer) return settle({ success: false, error: new Error(defaultError) })
      const { auth_info: keys, params } = await getRestClient().post('/login.json', request.credentials)
      if (!keys?.session_key || !keys.shared_key)
        return settle({ success: false, error: new Error(params?.error_msg ?? defaultError) })
      setCookie('session_key', keys.session_key)
      setCookie('shared_key', keys.shared_key)
      return settle({ success: true, redirect: keys.redirect_url })
    } catch {
      return settle({ success: false, error: new Error(defaultError) })
    }
  }
  return { login, loading, error: response?.error ?? null, response }
}
