import { gql } from '~/graphql/gql/gql'

export const GET_HELP_DESK_DASHBOARD = gql<'GetHelpDeskDashboard'>`
  query GetHelpDeskDashboard($input: HelpDeskDashboardInput!) {
    getHelpDeskDashboard(input: $input)
  }
`
