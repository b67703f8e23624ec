import { useRunning } from 'kits/react-tools/useRunning'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { usePostCommentsStore } from '~/graphql/hooks/posts/postsHooksIndex'

/** Loads the next older replies of a comment; 0: the next older comments of the post. */
export function useFetchMore(commentId: number) {
  const comments = usePostCommentsStore()
  const { enqueueError } = useErrorSnackbar()
  const { run, isRunning: loading } = useRunning()
  const fetchMore = () => run(() => comments.get().fetchMore({ parentCommentId: commentId }).catch(enqueueError))
  return { fetchMore, loading }
}
