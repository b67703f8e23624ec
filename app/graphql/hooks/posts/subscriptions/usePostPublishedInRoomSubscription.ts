/*
 * Hands on the flag and `reloads` for new posts in one room, whose id is sent as a number.
 */
import { POST_PUBLISHED_IN_ROOM } from '~/graphql/gql/src/posts/subscription/postPublishedInRoom'
import { useFlagSubscription } from '~/graphql/polyfill/useFlagSubscription'

export function usePostPublishedInRoomSubscription({ roomId }: { roomId: number | string }) {
  const { isRaised, reloads } = useFlagSubscription(POST_PUBLISHED_IN_ROOM, { roomId: Number(roomId) })
  return { roomHasNewPost: isRaised, reloads }
}
