import { gql } from '~/graphql/gql/gql'

export const SET_CUSTOM_HELP_DESK_DASHBOARD_FIELDS = gql<'SetCustomHelpDeskDashboardFields'>`
  mutation SetCustomHelpDeskDashboardFields($input: SetCustomHelpDeskDashboardFieldsInput!) {
    setCustomHelpDeskDashboardFields(input: $input)
  }
`
