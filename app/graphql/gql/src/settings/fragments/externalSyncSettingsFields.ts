/*
 * Combines authentication servers and synchronisations into one selection. Both nested fragments
 * are embedded here, so a document that embeds this one gets their definitions too and need not
 * add them.
 */
import { gql } from '~/graphql/gql/gql'
import { AUTH_SETTING_FIELDS } from '~/graphql/gql/src/settings/fragments/authSettingFields'
import { SYNC_SETTING_FIELDS } from '~/graphql/gql/src/settings/fragments/syncSettingFields'

export const EXTERNAL_SYNC_SETTINGS_FIELDS = gql<'externalSyncSettingsFields'>`
  fragment externalSyncSettingsFields on ExternalSyncSettings {
    id
    authSettings {
      ...authSettingFields
    }
    syncSettings {
      ...syncSettingFields
    }
  }
  ${AUTH_SETTING_FIELDS}
  ${SYNC_SETTING_FIELDS}
`
