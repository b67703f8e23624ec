/*
 * Reads how one synchronisation's job stands, such as `SUBMITTED` after creation and activation.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_SYNC_JOB_STATUS = gql<'GetSyncJobStatus'>`
  query GetSyncJobStatus($syncSettingId: Int!) {
    getSyncJobStatus(syncSettingId: $syncSettingId) {
      status
      stoppedAt
    }
  }
`
