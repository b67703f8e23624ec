/*
 * Common base of the hooks that show a post's new state before the server answers. `run` makes
 * sure that the post is cached, then gives `changePost` the change and a function that sends the
 * mutation.
 */
import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { readWholePost } from '~/graphql/hooks/posts/query/readWholePost'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { changePost, type PostChange } from './changePost'

/** Changes a post that is shown, at once. Keep `change` the same function. */
export function useOptimisticPostMutation<Data>(
  document: TypedDocumentNode<Data, { postId: number }>,
  postId: number,
  change: PostChange,
) {
  const client = useApolloClient()
  const [mutate, state] = useMutationWithOptimisticResponse(document)
  const run = useCallback(async () => {
    // Without a cached post the promise rejects before anything is sent.
    if (!readWholePost(client, postId)) throw new Error(`Post ${postId} has not been read yet`)
    const answer = await changePost(client, postId, change, (findOut) => mutate({ variables: { postId }, findOut }))
    // `answer` may be undefined, and then `data` is too.
    return { data: answer?.data }
  }, [client, mutate, postId, change])
  return [run, state] as const
}
