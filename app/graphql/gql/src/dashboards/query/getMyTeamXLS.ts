import { gql } from '~/graphql/gql/gql'

export const GET_MY_TEAM_XLS = gql<'GetMyTeamXLS'>`
  query GetMyTeamXLS($email: String!) {
    getMyTeamXLS(email: $email)
  }
`
