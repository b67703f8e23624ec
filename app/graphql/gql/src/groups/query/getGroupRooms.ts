import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

export const GET_GROUP_ROOMS = gql<'GetGroupRooms'>`
  query GetGroupRooms($input: GroupSearchInput!) {
    getGroupRooms(input: $input) {
      rooms {
        id
        name
        iconUrl
        svgIcon {
          ...svgIconFields
        }
      }
      cursor {
        page
        hasMore
        lastId
      }
    }
  }
  ${SVG_ICON_FIELDS}
`
