/*
 * Saves tutorial progress and reads back the `redesignTutorials` entries; unlike the reset, it
 * leaves out the `tutorials` field.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_USER_CLIENT_TUTORIAL = gql<'SetUserClientTutorialSettings'>`
  mutation SetUserClientTutorialSettings($input: UserClientTutorialSettingsInput!) {
    setUserClientTutorialSettings(input: $input) {
      id
      redesignTutorials {
        type
        value
      }
    }
  }
`
