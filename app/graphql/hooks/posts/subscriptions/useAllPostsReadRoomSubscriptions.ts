/*
 * Gives a flag that is raised when this member marks the given room as read.
 */
import { ALL_POSTS_READ_ROOM } from '~/graphql/gql/src/posts/subscription/allPostsReadRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useFlagSubscription } from '~/graphql/polyfill/useFlagSubscription'
import { NotificationUpdateCountAction } from '~/types/schemaEnumerations'

/** The member has marked a whole room as read, maybe elsewhere. */
export function useAllPostsReadRoomSubscriptions({ roomId }: { roomId: number | string }) {
  const { data: user } = useUser()
  // A room id from an address may be text, so "12" is sent as 12; without a user there are no
  // variables.
  const { isRaised, reloads } = useFlagSubscription(
    ALL_POSTS_READ_ROOM,
    user && { userId: user.id, roomId: Number(roomId), action: NotificationUpdateCountAction.read_all_loop_posts },
  )
  return { allPostsReadRoomRefetch: isRaised, reloads }
}
