import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { usePostCommentsStore } from '~/graphql/hooks/posts/postsHooksIndex'

/** Loads the next older replies of a comment; 0: the next older comments of the post. */
export function useFetchMore(commentId: number) {
  const comments = usePostCommentsStore()
  const { enqueueError } = useErrorSnackbar()
  const [loading, setLoading] = useState(false)
  const fetchMore = async () => {
    if (loading) return
    setLoading(true)
    await comments.get().fetchMore({ parentCommentId: commentId }).catch(enqueueError)
    setLoading(false)
  }
  return { fetchMore, loading }
}
