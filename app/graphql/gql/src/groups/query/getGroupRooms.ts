import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

export const GET_GROUP_ROOMS = gql<'GetGroupRooms'>`
  query GetGroupRooms($input: GroupSearchInput!) {
    getGroupRooms(input: $input) {
      rooms {
        id
        name
        iconUrl
        ${SVG_ICON}
      }
      cursor {
        page
        hasMore
        lastId
      }
    }
  }
`
