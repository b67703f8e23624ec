/*
 * Updates a synchronisation's settings but reads back the whole settings object, so both cached
 * lists are refreshed by one answer.
 */
import { gql } from '~/graphql/gql/gql'
import { EXTERNAL_SYNC_SETTINGS_FIELDS } from '~/graphql/gql/src/settings/fragments/externalSyncSettingsFields'

export const UPDATE_EXTERNAL_SYNC_SETTINGS = gql<'UpdateExternalSyncSettings'>`
  mutation UpdateExternalSyncSettings($input: UpdateSyncSettingsInput!) {
    updateExternalSyncSettings(input: $input) {
      ...externalSyncSettingsFields
    }
  }
  ${EXTERNAL_SYNC_SETTINGS_FIELDS}
`
