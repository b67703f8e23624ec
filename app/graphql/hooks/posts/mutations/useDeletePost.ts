import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { DELETE_POST } from '~/graphql/gql/src/posts/mutation/deletePost'
import { noteDeletedPost } from '~/graphql/hooks/posts/query/useDeletedPosts'
import { contextOf } from './PostInput'

interface Deletion {
  postId: number
  isRecurringTemplateSaveType?: boolean
  /** Runs before anybody who shows the post learns that it has gone. */
  onDeleted?: () => void
}

/** Deletes a post or a draft; of a recurring event this one, or all that come after it. */
export function useDeletePost() {
  const [mutate, { loading, error }] = useMutation(DELETE_POST)
  const deletePost = useCallback(
    ({ postId, isRecurringTemplateSaveType = false, onDeleted }: Deletion) =>
      mutate({
        variables: { postId, isRecurringTemplateSaveType },
        context: contextOf({ keepalive: true }),
        update(cache, { data }) {
          if (!data?.deletePost?.deleted) return
          onDeleted?.()
          noteDeletedPost(cache, postId)
        },
      }),
    [mutate],
  )
  return { deletePost, loading, error }
}
