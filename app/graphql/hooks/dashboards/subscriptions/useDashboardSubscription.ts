import { POST_PUBLISHED_IN_ROOM } from '~/graphql/gql/src/posts/subscription/postPublishedInRoom'
import { useFlagSubscription } from '~/graphql/polyfill/useFlagSubscription'

/** Tells for 2 s of a new post in the room. */
export function useDashboardSubscription({ roomId }: { roomId: string }) {
  const { isRaised, loading, error } = useFlagSubscription(POST_PUBLISHED_IN_ROOM, {
    roomId: Number.parseInt(roomId, 10),
  })
  return { dashboardHasNewPost: isRaised, loading, error }
}
