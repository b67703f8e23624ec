import { gql } from '~/graphql/gql/gql'

export const GET_ROOMS = gql<'GetRooms'>`
  query GetRooms($visibility: String) {
    getRooms(visibility: $visibility) {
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
