/*
 * Deletes a synchronisation; the cached entry stays listed with `deleted` set.
 */
import { gql } from '~/graphql/gql/gql'

export const DELETE_EXTERNAL_SYNC = gql<'DeleteExternalSync'>`
  mutation DeleteExternalSync($syncSettingId: Int!) {
    deleteExternalSync(syncSettingId: $syncSettingId) {
      id
      deleted
    }
  }
`
