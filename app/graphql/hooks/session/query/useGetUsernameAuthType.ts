import { appendQueryParams } from 'kits/session-native/addresses'
import { useState } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'
import type { AuthServer } from '~/graphql/hooks/session/SessionResult'
import { useTrackExternalLoginFailure } from '~/graphql/hooks/tracking/mutations/useTrackExternalLoginFailure'

interface Asked {
  username: string
  singleButtonSignOn?: 1
}

/** Asks which kind of sign-in server knows a user name; rejects when nobody says. */
export function useGetUsernameAuthType() {
  const { trackExternalLoginFailure } = useTrackExternalLoginFailure()
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState<Error | null>(null)

  const getUsernameAuthType = async ({ username, singleButtonSignOn }: Asked): Promise<AuthServer> => {
    setLoading(true)
    setError(null)
    try {
      const query: Record<string, string | number> = singleButtonSignOn
        ? { singleButtonSignOn }
        : { usercheck: username }
      const answer = await getRestClient().get(appendQueryParams('/auth_servers/1/login.json?', query))
      const [server] = answer.auth_servers ?? []
      return { type: server?.type ?? 'local', settings: server?.settings }
    } catch (failure) {
      setError(failure as Error)
      trackExternalLoginFailure({ params: { error: String(failure), username } })
      throw failure
    } finally {
      setLoading(false)
    }
  }
  return { getUsernameAuthType, loading, error }
}
