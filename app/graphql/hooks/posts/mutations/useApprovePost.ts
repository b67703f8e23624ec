import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { APPROVE_POST } from '~/graphql/gql/src/posts/mutation/approvePost'

/** Lets a post appear that was waiting for this. */
export function useApprovePost({ postId }: { postId: number }) {
  const [mutate, { loading, error }] = useMutation(APPROVE_POST)
  const approvePost = useCallback(() => mutate({ variables: { postId } }), [mutate, postId])
  return { approvePost, loading, error }
}
