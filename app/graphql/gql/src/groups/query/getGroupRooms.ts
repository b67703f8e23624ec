import { gql } from '~/graphql/gql/gql'

export const GET_GROUP_ROOMS = gql<'GetGroupRooms'>`
  query GetGroupRooms($input: GroupSearchInput!) {
    getGroupRooms(input: $input) {
      rooms {
        id
        name
        iconUrl
        svgIcon {
          backgroundColor
          color
          name
          secondaryColor
          spin
          type
        }
      }
      cursor {
        page
        hasMore
        lastId
      }
    }
  }
`
