import { appendQueryParams } from 'kits/session-native/addresses'
import { useState } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'
import type { AuthServer } from '~/graphql/hooks/session/SessionResult'

/** Asks which kind of sign-in server knows a user name. */
export function useGetUsernameAuthType() {
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState<Error | null>(null)

  const getUsernameAuthType = async ({ username }: { username: string }): Promise<AuthServer | undefined> => {
    setLoading(true)
    setError(null)
    try {
      const answer = await getRestClient().get(
        appendQueryParams('/auth_servers/1/login.json?', { usercheck: username }),
      )
      const [server] = answer.auth_servers ?? []
      return { type: server?.type ?? 'local', settings: server?.settings }
    } catch (failure) {
      setError(failure as Error)
    } finally {
      setLoading(false)
    }
  }
  return { getUsernameAuthType, loading, error }
}
