import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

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
      ...svgIconFields
    }
  }
  ${SVG_ICON_FIELDS}
`
