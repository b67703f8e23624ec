import { useAction } from 'kits/toasts/toastIndex'
import { usePostCommentsStore } from '~/graphql/hooks/posts/postsHooksIndex'

/** Loads the next older replies of a comment; 0: the next older comments of the post. */
export function useFetchMore(commentId: number) {
  const comments = usePostCommentsStore()
  const { run, running: loading } = useAction({ failure: 'toast' })
  const fetchMore = () => run(() => comments.get().fetchMore({ parentCommentId: commentId }))
  return { fetchMore, loading }
}
