/*
 * Removes a member; the answer has the id but no updated member list.
 */
import { gql } from '~/graphql/gql/gql'

export const REMOVE_MEMBER_FROM_ROOM = gql<'RemoveMemberFromRoom'>`
  mutation RemoveMemberFromRoom($input: RemoveMemberFromRoomInput!) {
    removeMemberFromRoom(input: $input) {
      id
    }
  }
`
