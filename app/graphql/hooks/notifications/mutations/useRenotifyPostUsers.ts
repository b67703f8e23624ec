import { useMutation } from '@apollo/client/react'
import { RENOTIFY_POST_USERS } from '~/graphql/gql/src/notifications/mutation/renotifyPostUsers'

/** Notifies those again who have not read the post, or the comment. */
export function useRenotifyPostUsers(variables: { postId: number; commentId?: number | null }) {
  const [renotifyPostUsers] = useMutation(RENOTIFY_POST_USERS, { variables })
  return { renotifyPostUsers }
}
