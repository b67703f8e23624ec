import { gql } from '~/graphql/gql/gql'

export const BADGE_DETAILS_FIELDS = gql<'badgeDetailsFields'>`
  fragment badgeDetailsFields on Badge {
    id
    name
    svgIcon {
      name
      color
      secondaryColor
      backgroundColor
      spin
      type
    }
    iconUrl
    description
    associationType
    meta
  }
`
