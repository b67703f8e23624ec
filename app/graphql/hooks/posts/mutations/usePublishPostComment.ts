/*
 * Sends the content of a comment as a JSON string and puts the comment that the server returns
 * into the shared comments store. The thread changes only with that answer, which the caller gets
 * as well.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { PUBLISH_POST_COMMENT } from '~/graphql/gql/src/posts/mutation/publishPostComment'
import { usePostCommentsStore } from '~/graphql/hooks/posts/query/postComments/GlobalCommentsDataContext'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import type { CommentInput } from './useSavePostCommentDraft'

/** Publishes a draft where it stands, or the changes of a comment that is out already. */
export function usePublishPostComment() {
  const [mutate, { loading, error }] = useMutation(PUBLISH_POST_COMMENT)
  const { stringifyJSON } = useStringifyJSON()
  const comments = usePostCommentsStore()
  // The type leaves out `parentId`, which is why a draft stays in its place.
  const publishPostComment = useCallback(
    async ({ content, ...rest }: Omit<CommentInput, 'parentId'>) => {
      const answer = await mutate({ variables: { input: { ...rest, content: stringifyJSON(content) } } })
      const comment = answer.data?.publishPostComment
      // A rejected mutation doesn't get here, so the store then keeps what it had.
      if (comment) comments.get().addUpdateComment({ comment })
      return answer
    },
    [mutate, stringifyJSON, comments],
  )
  return { publishPostComment, loading, error }
}
