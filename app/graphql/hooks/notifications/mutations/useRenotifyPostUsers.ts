import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { RENOTIFY_POST_USERS } from '~/graphql/gql/src/notifications/mutation/renotifyPostUsers'

/** Notifies those again who have not read the post, or the comment. */
export function useRenotifyPostUsers({ postId, commentId }: { postId: number; commentId?: number | null }) {
  const [mutate] = useMutation(RENOTIFY_POST_USERS)
  const renotifyPostUsers = useCallback(() => mutate({ variables: { postId, commentId } }), [mutate, postId, commentId])
  return { renotifyPostUsers }
}
