import { useCallback } from 'react'
import { GET_MULTI_APP_WHO_VIEWED } from '~/graphql/gql/src/posts/query/getMultiAppWhoViewed'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Has the server mail a list of who has viewed a post: once more each time. */
export function useMultiAppWhoViewed() {
  const [run, { data, loading, error }] = useLazyQuery(GET_MULTI_APP_WHO_VIEWED, { fetchPolicy: 'network-only' })
  const getMultiAppWhoViewed = useCallback(
    async ({ postId, email }: { postId: number | string; email: string }) => {
      const answer = await run({ variables: { input: { postId: Number(postId), email } } })
      return answer.getMultiAppWhoViewed
    },
    [run],
  )
  return { getMultiAppWhoViewed, data, loading, error }
}
