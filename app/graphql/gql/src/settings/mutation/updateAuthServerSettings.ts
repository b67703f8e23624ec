/*
 * Updates one authentication server and reads back that server alone, unlike creation, which
 * returns the whole settings object.
 */
import { gql } from '~/graphql/gql/gql'
import { AUTH_SETTING_FIELDS } from '~/graphql/gql/src/settings/fragments/authSettingFields'

export const UPDATE_AUTH_SERVER_SETTINGS = gql<'UpdateAuthServerSettings'>`
  mutation UpdateAuthServerSettings($input: UpdateAuthServerInput!) {
    updateAuthServerSettings(input: $input) {
      ...authSettingFields
    }
  }
  ${AUTH_SETTING_FIELDS}
`
