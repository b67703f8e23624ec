/*
 * Subscribes to a room's notifications; the flag is isSubscribed, whereas folders use subscribed.
 */
import { gql } from '~/graphql/gql/gql'

export const SUBSCRIBE_TO_ROOM = gql<'SubscribeRoomToNotifications'>`
  mutation SubscribeRoomToNotifications($roomId: Int!) {
    subscribeToRoom(roomId: $roomId) {
      id
      isSubscribed
    }
  }
`
