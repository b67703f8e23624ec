/*
 * Creates a synchronisation and reads back the whole settings object, so the cached list gains it
 * without a refetch.
 */
import { gql } from '~/graphql/gql/gql'
import { EXTERNAL_SYNC_SETTINGS_FIELDS } from '~/graphql/gql/src/settings/fragments/externalSyncSettingsFields'

export const CREATE_EXTERNAL_SYNC = gql<'CreateExternalSync'>`
  mutation CreateExternalSync($input: CreateExternalSyncInput!) {
    createExternalSync(input: $input) {
      ...externalSyncSettingsFields
    }
  }
  ${EXTERNAL_SYNC_SETTINGS_FIELDS}
`
