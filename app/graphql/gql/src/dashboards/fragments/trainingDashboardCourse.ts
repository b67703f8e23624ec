import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

/** A room as a course. */
export const TRAINING_DASHBOARD_COURSE = gql<'trainingDashboardCourse'>`
  fragment trainingDashboardCourse on Room {
    id
    name
    bannerIconUrl
    iconUrl
    svgIcon {
      ...svgIconFields
    }
  }
  ${SVG_ICON_FIELDS}
`
