/*
 * Switches one synchronisation off; it selects the same fields as its active counterpart, so
 * either answer updates the same cached entry.
 */
import { gql } from '~/graphql/gql/gql'
import { SYNC_SETTING_FIELDS } from '~/graphql/gql/src/settings/fragments/syncSettingFields'

export const SET_EXTERNAL_SYNC_INACTIVE = gql<'SetExternalSyncInactive'>`
  mutation SetExternalSyncInactive($syncSettingId: Int!) {
    setExternalSyncInactive(syncSettingId: $syncSettingId) {
      ...syncSettingFields
    }
  }
  ${SYNC_SETTING_FIELDS}
`
