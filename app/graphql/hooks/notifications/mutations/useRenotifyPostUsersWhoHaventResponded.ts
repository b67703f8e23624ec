/*
 * Binds the post when the hook is called, so the returned function needs no arguments. Its promise
 * is the caller's way to learn of the outcome.
 */
import { useMutation } from '@apollo/client/react'
import { RENOTIFY_POST_USERS_WHO_HAVENT_RESPONDED } from '~/graphql/gql/src/notifications/mutation/renotifyPostUsersWhoHaventResponded'

/** Notifies those again who have not answered the post. */
export function useRenotifyPostUsersWhoHaventResponded(variables: { postId: number }) {
  const [renotifyPostUsersWhoHaventResponded] = useMutation(RENOTIFY_POST_USERS_WHO_HAVENT_RESPONDED, { variables })
  return { renotifyPostUsersWhoHaventResponded }
}
