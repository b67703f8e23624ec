/*
 * Sends the deletion of a comment and then hands the comment that the server returns to the shared
 * comments store, so the thread changes only with the answer.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { DELETE_POST_COMMENT } from '~/graphql/gql/src/posts/mutation/deletePostComment'
import { usePostCommentsStore } from '~/graphql/hooks/posts/query/postComments/GlobalCommentsDataContext'
import { contextOf } from './PostInput'

/** Deletes a comment, which stays in the thread as deleted, or a draft, which leaves it. */
export function useDeletePostComment() {
  const [mutate, { loading, error }] = useMutation(DELETE_POST_COMMENT)
  const comments = usePostCommentsStore()
  const deletePostComment = useCallback(
    async ({ commentId }: { commentId: number }) => {
      const answer = await mutate({ variables: { commentId }, context: contextOf({ keepalive: true }) })
      const comment = answer.data?.deletePostComment
      // `get()` runs after the answer, not while rendering; an answer without a comment leaves the
      // store alone.
      if (comment) comments.get().addUpdateComment({ comment })
      return answer
    },
    [mutate, comments],
  )
  return { deletePostComment, loading, error }
}
