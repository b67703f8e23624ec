/*
 * Requests a run of one synchronisation, identified by `syncSettingId`.
 */
import { gql } from '~/graphql/gql/gql'

export const START_SYNC = gql<'StartSync'>`
  mutation StartSync($syncSettingId: Int!) {
    startSync(syncSettingId: $syncSettingId)
  }
`
