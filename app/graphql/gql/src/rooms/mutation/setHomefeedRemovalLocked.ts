/*
 * Locks home feed removal for a room and reads the lock flag back.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_HOMEFEED_REMOVAL_LOCKED = gql<'SetHomefeedRemovalLocked'>`
  mutation SetHomefeedRemovalLocked($roomId: Int!) {
    setHomefeedRemovalLocked(roomId: $roomId) {
      id
      homefeedRemovalLocked
    }
  }
`
