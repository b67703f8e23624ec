/*
 * Places a user under a manager; the answer carries no chart data.
 */
import { gql } from '~/graphql/gql/gql'

export const ADD_USER_TO_MANAGER_IN_ORG_CHARTS = gql<'AddUserToManagerInOrgCharts'>`
  mutation AddUserToManagerInOrgCharts($input: UpdateOrgChartUserInput!) {
    addUserToManagerInOrgCharts(input: $input)
  }
`
