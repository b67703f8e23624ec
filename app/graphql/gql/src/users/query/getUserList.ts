/*
 * Reads a page of users with the groups they are in, and a cursor that tells whether more follow
 * and the last id.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_USER_LIST = gql<'GetUserList'>`
  query GetUserList($input: GetListInput!) {
    getUserList(input: $input) {
      userList {
        id
        displayName
        avatarSrc
        email
        external
        isRoomAdmin
        groups {
          id
          name
        }
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
`
