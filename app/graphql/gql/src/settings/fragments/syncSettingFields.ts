/*
 * Holds the fields read of one synchronisation; `authServerId` ties it to its server, and the
 * lists carry attribute mappings and exclusion rules.
 */
import { gql } from '~/graphql/gql/gql'

export const SYNC_SETTING_FIELDS = gql<'syncSettingFields'>`
  fragment syncSettingFields on SyncSetting {
    id
    name
    active
    lastActivityTimestamp
    typeSpecificProps
    userAttributes {
      profileFormKey
      syncKey
      required
      custom
    }
    type
    authServerId
    deleted
    userExclusionOptions {
      type
      matchType
      rule
    }
  }
`
