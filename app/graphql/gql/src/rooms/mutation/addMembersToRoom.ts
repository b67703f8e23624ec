/*
 * Adds members to a room and reads back its member list, in the shape that roomDetailsFields uses.
 */
import { gql } from '~/graphql/gql/gql'

export const ADD_MEMBERS_TO_ROOM = gql<'AddMembersToRoom'>`
  mutation AddMembersToRoom($input: AddMembersToRoomInput!) {
    addMembersToRoom(input: $input) {
      id
      members {
        id
        displayName
        alias
        avatarSrc
        isRoomAdmin
      }
    }
  }
`
