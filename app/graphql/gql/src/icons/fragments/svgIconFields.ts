import { gql } from '~/graphql/gql/gql'

/** An icon that an administrator has designed. */
export const SVG_ICON_FIELDS = gql<'svgIconFields'>`
  fragment svgIconFields on SvgIcon {
    name
    color
    secondaryColor
    backgroundColor
    spin
    type
  }
`
