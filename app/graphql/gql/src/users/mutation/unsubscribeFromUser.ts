/*
 * Ends a subscription to a user, updating the same `subscribed` flag.
 */
import { gql } from '~/graphql/gql/gql'

export const UNSUBSCRIBE_FROM_USER = gql<'UnsubscribeFromUser'>`
  mutation UnsubscribeFromUser($userId: Int!) {
    unsubscribeFromUser(userId: $userId) {
      id
      subscribed
    }
  }
`
