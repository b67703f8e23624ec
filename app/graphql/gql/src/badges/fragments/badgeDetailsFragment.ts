import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

export const BADGE_DETAILS_FIELDS = gql<'badgeDetailsFields'>`
  fragment badgeDetailsFields on Badge {
    id
    name
    svgIcon {
      ...svgIconFields
    }
    iconUrl
    description
    associationType
    meta
  }
  ${SVG_ICON_FIELDS}
`
