/*
 * Reverses SUBSCRIBE_TO_ROOM, with the resulting isSubscribed value in the answer.
 */
import { gql } from '~/graphql/gql/gql'

export const UNSUBSCRIBE_FROM_ROOM = gql<'UnsubscribeRoomToNotifications'>`
  mutation UnsubscribeRoomToNotifications($roomId: Int!) {
    unsubscribeFromRoom(roomId: $roomId) {
      id
      isSubscribed
    }
  }
`
