import { gql } from '~/graphql/gql/gql'

export const VERIFY_AWS_ACCOUNT = gql<'VerifyAWSAccount'>`
  mutation VerifyAWSAccount($input: VerifyAWSAccountInput!) {
    verifyAWSAccount(input: $input) {
      domains
      verified
    }
  }
`
