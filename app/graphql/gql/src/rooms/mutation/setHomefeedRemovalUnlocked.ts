/*
 * Undoes SET_HOMEFEED_REMOVAL_LOCKED; the same homefeedRemovalLocked field reports the result.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_HOMEFEED_REMOVAL_UNLOCKED = gql<'SetHomefeedRemovalUnlocked'>`
  mutation SetHomefeedRemovalUnlocked($roomId: Int!) {
    setHomefeedRemovalUnlocked(roomId: $roomId) {
      id
      homefeedRemovalLocked
    }
  }
`
