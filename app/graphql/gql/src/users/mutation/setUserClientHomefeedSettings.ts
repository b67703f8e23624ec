/*
 * Saves a user's homefeed settings and reads back `homefeedList` as one value, without a
 * sub-selection.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_USER_CLIENT_HOMEFEED_SETTINGS = gql<'SetUserClientHomefeedSettings'>`
  mutation SetUserClientHomefeedSettings($input: UserClientHomefeedSettingsInput!) {
    setUserClientHomefeedSettings(input: $input) {
      id
      homefeedList
    }
  }
`
