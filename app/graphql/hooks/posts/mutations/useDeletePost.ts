import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { DELETE_POST } from '~/graphql/gql/src/posts/mutation/deletePost'

/** Deletes a post or a draft; of a recurring event this one, or all that come after it. */
export function useDeletePost() {
  const [mutate, { loading, error }] = useMutation(DELETE_POST)
  const deletePost = useCallback(
    ({ postId, isRecurringTemplateSaveType = false }: { postId: number; isRecurringTemplateSaveType?: boolean }) =>
      mutate({ variables: { postId, isRecurringTemplateSaveType } }),
    [mutate],
  )
  return { deletePost, loading, error }
}
