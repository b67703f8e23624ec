import { gql } from '~/graphql/gql/gql'

/** A room as a course. */
export const TRAINING_DASHBOARD_COURSE = gql<'trainingDashboardCourse'>`
  fragment trainingDashboardCourse on Room {
    id
    name
    bannerIconUrl
    iconUrl
    svgIcon {
      name
      backgroundColor
      color
      secondaryColor
      spin
      type
    }
  }
`
