import { gql } from '~/graphql/gql/gql'

export const GET_ALL_ROOMS = gql<'GetAllRooms'>`
  query GetAllRooms($visibility: String) {
    getAllRooms(visibility: $visibility) {
      name
      id
      containsEvents
      membersIds
      showPostsInHomefeed
      homefeedRemovalLocked
      defaultHidePostsFromHomefeed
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
  }
`
