import { gql } from '~/graphql/gql/gql'

export const GET_USER_POLICIES = gql<'GetUserPolicies'>`
  query GetUserPolicies($input: UserPoliciesInput!) {
    getUserPolicies(input: $input)
  }
`
