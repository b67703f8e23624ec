/*
 * Adds room members and gets a paged user list back; unlike ADD_MEMBERS_TO_ROOM, the answer holds
 * no room id.
 */
import { gql } from '~/graphql/gql/gql'

export const ADD_ROOM_MEMBERS = gql<'AddRoomMembers'>`
  mutation AddRoomMembers($input: AddRoomMembersInput!) {
    addRoomMembers(input: $input) {
      userList {
        id
        displayName
        avatarSrc
        email
        external
        isRoomAdmin
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
`
