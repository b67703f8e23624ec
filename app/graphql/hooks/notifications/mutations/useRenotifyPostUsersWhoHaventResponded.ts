import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { RENOTIFY_POST_USERS_WHO_HAVENT_RESPONDED } from '~/graphql/gql/src/notifications/mutation/renotifyPostUsersWhoHaventResponded'

/** Notifies those again who have not answered the post. */
export function useRenotifyPostUsersWhoHaventResponded({ postId }: { postId: number }) {
  const [mutate] = useMutation(RENOTIFY_POST_USERS_WHO_HAVENT_RESPONDED)
  const renotifyPostUsersWhoHaventResponded = useCallback(() => mutate({ variables: { postId } }), [mutate, postId])
  return { renotifyPostUsersWhoHaventResponded }
}
