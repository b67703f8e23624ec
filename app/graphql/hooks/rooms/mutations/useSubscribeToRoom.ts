/*
 * Ties the shared room switch to the subscribing mutation; `true` is what the room then shows.
 */
import { SUBSCRIBE_TO_ROOM } from '~/graphql/gql/src/rooms/mutation/subscribeToRoom'
import { useSubscriptionSwitch } from './useSubscriptionSwitch'

export function useSubscribeToRoom({ roomId }: { roomId: number | string }) {
  const [subscribeToRoom, state] = useSubscriptionSwitch(SUBSCRIBE_TO_ROOM, roomId, true)
  return { subscribeToRoom, ...state }
}
