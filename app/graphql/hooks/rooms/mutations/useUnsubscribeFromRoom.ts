/*
 * The reverse of subscribing to a room: the same switch with the other mutation, and `false` as
 * target.
 */
import { UNSUBSCRIBE_FROM_ROOM } from '~/graphql/gql/src/rooms/mutation/unsubscribeFromRoom'
import { useSubscriptionSwitch } from './useSubscriptionSwitch'

export function useUnsubscribeFromRoom({ roomId }: { roomId: number | string }) {
  const [unsubscribeFromRoom, state] = useSubscriptionSwitch(UNSUBSCRIBE_FROM_ROOM, roomId, false)
  return { unsubscribeFromRoom, ...state }
}
