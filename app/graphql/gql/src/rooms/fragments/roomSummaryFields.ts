/*
 * Defines a short room selection for lists, with the home feed settings but no admins, members or
 * folders.
 */
import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

export const ROOM_SUMMARY_FIELDS = gql<'roomSummaryFields'>`
  fragment roomSummaryFields on Room {
    name
    id
    containsEvents
    showPostsInHomefeed
    homefeedRemovalLocked
    defaultHidePostsFromHomefeed
    iconUrl
    ${SVG_ICON}
  }
`
