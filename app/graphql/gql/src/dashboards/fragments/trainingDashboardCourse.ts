import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

/** A room as a course. */
export const TRAINING_DASHBOARD_COURSE = gql<'trainingDashboardCourse'>`
  fragment trainingDashboardCourse on Room {
    id
    name
    bannerIconUrl
    iconUrl
    ${SVG_ICON}
  }
`
