/*
 * Removes a subscription and reads back the full set, the same shape that adding and loading
 * return.
 */
import { gql } from '~/graphql/gql/gql'
import { SUBSCRIPTIONS_DETAILS_FIELDS } from '../fragments/subscriptionsDetailsFields'

export const REMOVE_SUBSCRIPTION = gql<'RemoveSubscription'>`
  mutation RemoveSubscription($input: SubscriptionInput!) {
    removeSubscription(input: $input) {
      ...subscriptionsDetailsFields
    }
  }
  ${SUBSCRIPTIONS_DETAILS_FIELDS}
`
