import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { readWholePost } from '~/graphql/hooks/posts/query/readWholePost'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'

/** Changes a post that is shown. `answerFor` foretells the server's answer; keep it the same function. */
export function useOptimisticPostMutation<Data>(
  document: TypedDocumentNode<Data, { postId: number }>,
  postId: number,
  answerFor: (post: PostDetails) => Data,
) {
  const client = useApolloClient()
  const [mutate, state] = useMutationWithOptimisticResponse(document)
  const run = useCallback(async () => {
    const post = readWholePost(client, postId)
    if (!post) throw new Error(`Post ${postId} has not been read yet`)
    return mutate({ variables: { postId }, optimisticResponse: answerFor(post) })
  }, [client, mutate, postId, answerFor])
  return [run, state] as const
}
