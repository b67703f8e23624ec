import { useApolloClient } from '@apollo/client/react'
import { growingPause } from 'kits/http/growingPause'
import { useEffect, useState } from 'react'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { useUser } from '~/graphql/hooks/user/query/useUser'

/** The signed-in member. A server that fails at the start, or answers nothing, is asked once more after a moment. */
export function useMember() {
  const { loading, error, data: user } = useUser()
  const client = useApolloClient()
  const [hasFailed, setHasFailed] = useState(false)
  const isMissing = !loading && !user
  useEffect(() => {
    if (!isMissing) return
    const askAgain = () =>
      client
        .query({ query: GET_USER, fetchPolicy: 'network-only' })
        .catch(() => {})
        .then(() => setHasFailed(true)) // without effect where the member has come
    const timer = setTimeout(askAgain, growingPause(0))
    return () => clearTimeout(timer)
  }, [isMissing, client])
  return { user, hasFailed: isMissing && hasFailed, error }
}
