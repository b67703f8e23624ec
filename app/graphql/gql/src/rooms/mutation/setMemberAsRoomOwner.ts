/*
 * Makes a member a room owner; the answer carries only an id.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_MEMBER_AS_ROOM_OWNER = gql<'setMemberAsRoomOwner'>`
  mutation setMemberAsRoomOwner($input: SetMemberAsRoomOwnerInput!) {
    setMemberAsRoomOwner(input: $input) {
      id
    }
  }
`
