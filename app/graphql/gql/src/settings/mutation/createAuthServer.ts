/*
 * Creates an authentication server and reads back the whole settings object, so the cached server
 * list gains the new entry.
 */
import { gql } from '~/graphql/gql/gql'
import { EXTERNAL_SYNC_SETTINGS_FIELDS } from '~/graphql/gql/src/settings/fragments/externalSyncSettingsFields'

export const CREATE_AUTH_SERVER = gql<'CreateAuthServer'>`
  mutation CreateAuthServer($input: CreateAuthServerInput!) {
    createAuthServer(input: $input) {
      ...externalSyncSettingsFields
    }
  }
  ${EXTERNAL_SYNC_SETTINGS_FIELDS}
`
