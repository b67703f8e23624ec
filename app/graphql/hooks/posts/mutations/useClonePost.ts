/*
 * Ties the mutation to one post; the callback is renewed when `postId` changes, and resolves with
 * Apollo's whole result.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { CLONE_POST } from '~/graphql/gql/src/posts/mutation/clonePost'

/** Makes a new post of this one. */
export function useClonePost({ postId }: { postId: number }) {
  const [mutate, { loading, error }] = useMutation(CLONE_POST)
  const clonePost = useCallback(() => mutate({ variables: { postId } }), [mutate, postId])
  return { clonePost, loading, error }
}
