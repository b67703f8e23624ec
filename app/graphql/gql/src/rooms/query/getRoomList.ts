import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

export const GET_ROOM_LIST = gql<'GetRoomList'>`
  query GetRoomList($input: GetListInput!) {
    getRoomList(input: $input) {
      roomList {
        name
        id
        iconUrl
        ${SVG_ICON}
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
