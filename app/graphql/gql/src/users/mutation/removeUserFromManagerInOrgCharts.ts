/*
 * Detaches a user from a manager, using the same input type as attaching.
 */
import { gql } from '~/graphql/gql/gql'

export const REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS = gql<'RemoveUserFromManagerInOrgCharts'>`
  mutation RemoveUserFromManagerInOrgCharts($input: UpdateOrgChartUserInput!) {
    removeUserFromManagerInOrgCharts(input: $input)
  }
`
