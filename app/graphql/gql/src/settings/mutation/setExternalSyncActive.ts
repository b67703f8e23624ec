/*
 * Switches one synchronisation on by id and reads back all its shared fields, so the cached
 * `active` flag follows.
 */
import { gql } from '~/graphql/gql/gql'
import { SYNC_SETTING_FIELDS } from '~/graphql/gql/src/settings/fragments/syncSettingFields'

export const SET_EXTERNAL_SYNC_ACTIVE = gql<'SetExternalSyncActive'>`
  mutation SetExternalSyncActive($syncSettingId: Int!) {
    setExternalSyncActive(syncSettingId: $syncSettingId) {
      ...syncSettingFields
    }
  }
  ${SYNC_SETTING_FIELDS}
`
