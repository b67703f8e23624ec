/*
 * Saves which profile fields are filled from which sync keys, for example `phone` from
 * `telephoneNumber`, and reads back the whole settings object.
 */
import { gql } from '~/graphql/gql/gql'
import { EXTERNAL_SYNC_SETTINGS_FIELDS } from '~/graphql/gql/src/settings/fragments/externalSyncSettingsFields'

export const UPDATE_EXTERNAL_SYNC_USER_ATTRIBUTES = gql<'UpdateExternalSyncUserAttributes'>`
  mutation UpdateExternalSyncUserAttributes($input: UpdateSyncUserAttributesInput!) {
    updateExternalSyncUserAttributes(input: $input) {
      ...externalSyncSettingsFields
    }
  }
  ${EXTERNAL_SYNC_SETTINGS_FIELDS}
`
