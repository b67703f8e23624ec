import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

export const GET_ROOM_LIST = gql<'GetRoomList'>`
  query GetRoomList($input: GetListInput!) {
    getRoomList(input: $input) {
      roomList {
        name
        id
        iconUrl
        svgIcon {
          ...svgIconFields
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
  ${SVG_ICON_FIELDS}
`
