/*
 * Reads a user's client settings; the operation is named `GetClientSettings`, unlike the constant,
 * and `$userId` may be left out.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_USER_CLIENT_SETTING = gql<'GetClientSettings'>`
  query GetClientSettings($userId: Int) {
    getUserClientSettings(userId: $userId) {
      id
      tutorials
      rooms
      homefeedList
      termsAndConditionsAccepted
      redesignTutorials {
        type
        value
      }
    }
  }
`
