/*
 * Runs a views lookup whose answer is a bare value without subfields.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_MULTI_APP_WHO_VIEWED = gql<'GetMultiAppWhoViewed'>`
  query GetMultiAppWhoViewed($input: MultiAppWhoViewedInput!) {
    getMultiAppWhoViewed(input: $input)
  }
`
