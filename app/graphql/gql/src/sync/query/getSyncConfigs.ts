/*
 * Lists synchronisations briefly; `isActive` here corresponds to `active` in the settings.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_SYNC_CONFIGS = gql<'GetSyncConfigs'>`
  query GetSyncConfigs {
    getSyncConfigs {
      id
      name
      type
      isActive
    }
  }
`
