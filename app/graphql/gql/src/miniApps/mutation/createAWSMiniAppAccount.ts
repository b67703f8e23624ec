import { gql } from '~/graphql/gql/gql'

export const CREATE_AWS_MINI_APP_ACCOUNT = gql<'CreateAWSMiniAppAccount'>`
  mutation CreateAWSMiniAppAccount($input: CreateAWSMiniAppAccountInput!) {
    createAWSMiniAppAccount(input: $input)
  }
`
