/*
 * Loads the servers and synchronisations together; once cached, this query's result is what the
 * settings mutations keep up to date.
 */
import { gql } from '~/graphql/gql/gql'
import { EXTERNAL_SYNC_SETTINGS_FIELDS } from '~/graphql/gql/src/settings/fragments/externalSyncSettingsFields'

export const GET_EXTERNAL_SYNC_SETTINGS = gql<'GetExternalSyncSettings'>`
  query GetExternalSyncSettings {
    getExternalSyncSettings {
      ...externalSyncSettingsFields
    }
  }
  ${EXTERNAL_SYNC_SETTINGS_FIELDS}
`
