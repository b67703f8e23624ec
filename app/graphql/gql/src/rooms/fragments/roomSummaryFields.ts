import { gql } from '~/graphql/gql/gql'

export const ROOM_SUMMARY_FIELDS = gql<'roomSummaryFields'>`
  fragment roomSummaryFields on Room {
    name
    id
    containsEvents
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
`
