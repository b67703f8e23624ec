/*
 * Gives a flag that is raised when this member's home feed is marked as read.
 */
import { ALL_POSTS_READ_HOMEFEED } from '~/graphql/gql/src/posts/subscription/allPostsReadHomefeed'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useFlagSubscription } from '~/graphql/polyfill/useFlagSubscription'
import { NotificationUpdateCountAction } from '~/types/schemaEnumerations'

/** The member has marked the whole home feed as read, maybe elsewhere. */
export function useAllPostsReadHomefeedSubscriptions() {
  // Until the user is known, the flag's subscription is handed that missing user in place of its
  // variables.
  const { data: user } = useUser()
  const { isRaised, ...rest } = useFlagSubscription(
    ALL_POSTS_READ_HOMEFEED,
    user && { userId: user.id, action: NotificationUpdateCountAction.read_all_posts },
  )
  return { allPostsReadHomefeedRefetch: isRaised, ...rest }
}
