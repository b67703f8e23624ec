/*
 * Subscribes to a user and reads back the `subscribed` flag.
 */
import { gql } from '~/graphql/gql/gql'

export const SUBSCRIBE_TO_USER = gql<'SubscribeToUser'>`
  mutation SubscribeToUser($userId: Int!) {
    subscribeToUser(userId: $userId) {
      id
      subscribed
    }
  }
`
