import { gql } from '~/graphql/gql/gql'

export const GET_ROOM_LIST = gql<'GetRoomList'>`
  query GetRoomList($input: GetListInput!) {
    getRoomList(input: $input) {
      roomList {
        name
        id
        iconUrl
        svgIcon {
          name
          color
          secondaryColor
          backgroundColor
          spin
          type
        }
        roomUser {
          id
          isAdmin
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
