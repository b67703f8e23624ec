import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

export const BADGE_DETAILS_FIELDS = gql<'badgeDetailsFields'>`
  fragment badgeDetailsFields on Badge {
    id
    name
    ${SVG_ICON}
    iconUrl
    description
    associationType
    meta
  }
`
