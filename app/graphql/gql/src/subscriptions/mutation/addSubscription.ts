/*
 * Adds a subscription and reads back the full set. The operation name is lower-case here, matching
 * the type argument.
 */
import { gql } from '~/graphql/gql/gql'
import { SUBSCRIPTIONS_DETAILS_FIELDS } from '../fragments/subscriptionsDetailsFields'

export const ADD_SUBSCRIPTION = gql<'addSubscription'>`
  mutation addSubscription($input: SubscriptionInput!) {
    addSubscription(input: $input) {
      ...subscriptionsDetailsFields
    }
  }
  ${SUBSCRIPTIONS_DETAILS_FIELDS}
`
