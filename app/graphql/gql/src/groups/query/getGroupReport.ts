import { gql } from '~/graphql/gql/gql'

export const GET_GROUP_REPORT = gql<'GetGroupReport'>`
  query GetGroupReport($input: GroupReportInput!) {
    getGroupReport(input: $input)
  }
`
