import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'

/** Shows at once that the member has done what a post asks for. The server knows by itself, and its next answer holds. */
export function useMarkTrainingCompleted() {
  const { cache } = useApolloClient()
  const markCompleted = useCallback(
    ({ postId }: { postId: number }) => {
      cache.modify({
        id: cache.identify({ __typename: 'Post', id: postId }),
        fields: { requirementsMet: () => true },
      })
    },
    [cache],
  )
  return { markCompleted }
}
