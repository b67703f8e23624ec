import type { TypedDocumentNode } from '@apollo/client'
import { useCallback } from 'react'
import { usePostCommentsStore } from '~/graphql/hooks/posts/query/postComments/GlobalCommentsDataContext'
import { findArrived } from '~/graphql/polyfill/findArrived'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'

type Likes = { id: number; likedByMe: boolean | null; totalLikes: number | null }

/** Likes a comment, or takes that back. The thread shows it at once, and as it was before when the server refuses. */
export function useToggledCommentLike<Field extends string>(
  document: TypedDocumentNode<Record<Field, Likes | null>, { commentId: number }>,
  id: number,
  likedByMe: boolean,
) {
  const comments = usePostCommentsStore()
  const [mutate, state] = useMutationWithOptimisticResponse(document)
  const run = useCallback(async () => {
    const { findComment, addUpdateComment, readComment } = comments.get()
    /** What has been taken back since has nothing to tell. */
    let isReplaced = false
    const readAnew = async () => {
      const comment = findComment(id)
      isReplaced = comment?.likedByMe !== likedByMe
      return comment && readComment(comment)
    }
    const findOut = (failure: unknown) =>
      findArrived(failure, readAnew, (now) => isReplaced || !!now.likedByMe === likedByMe)
    const count = (change: number) => Math.max(0, (findComment(id)?.totalLikes ?? 0) + change)
    const change = likedByMe ? 1 : -1
    addUpdateComment({ comment: { id, likedByMe, totalLikes: count(change) } })
    const answer = await inTurn(`likes of comment ${id}`, () => mutate({ variables: { commentId: id }, findOut }))
    const likes = Object.values<Likes | null>(answer?.data ?? {})[0]
    if (likes) return addUpdateComment({ comment: likes })
    // news of the comment may have come meanwhile
    if (findComment(id)?.likedByMe === likedByMe)
      addUpdateComment({ comment: { id, likedByMe: !likedByMe, totalLikes: count(-change) } })
  }, [comments, mutate, id, likedByMe])
  return [run, state] as const
}
