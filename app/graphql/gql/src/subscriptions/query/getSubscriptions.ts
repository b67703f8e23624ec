/*
 * Loads the subscriptions; it takes the same input type as the mutations that add and remove them.
 */
import { gql } from '~/graphql/gql/gql'
import { SUBSCRIPTIONS_DETAILS_FIELDS } from '../fragments/subscriptionsDetailsFields'

export const GET_SUBSCRIPTIONS = gql<'GetSubscriptions'>`
  query GetSubscriptions($input: SubscriptionInput!) {
    getSubscriptions(input: $input) {
      ...subscriptionsDetailsFields
    }
  }
  ${SUBSCRIPTIONS_DETAILS_FIELDS}
`
