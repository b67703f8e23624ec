import type { ApolloCache } from '@apollo/client'
import { START_SYNC } from '~/graphql/gql/src/sync/mutations/startSync'
import { GET_SYNC_JOB_STATUS } from '~/graphql/gql/src/sync/query/getSyncJobStatus'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'

/** From the press on, the run shows as submitted wherever its status stands: nobody starts a second one. */
export const useStartSync = ({ syncSettingId }: { syncSettingId: number }) => {
  const [startSync, state] = useChange(async (client) => {
    const variables = { syncSettingId }
    const show = (cache: ApolloCache) =>
      cache.updateQuery({ query: GET_SYNC_JOB_STATUS, variables }, (held) => {
        const job = held?.getSyncJobStatus
        return job && { getSyncJobStatus: { ...job, status: 'SUBMITTED' } }
      })
    try {
      await sendChange(client, anyAnswer(START_SYNC), variables, show)
    } catch (failure) {
      // it may run all the same: the answer alone got lost, or a colleague was first
      readAnew(client, { query: GET_SYNC_JOB_STATUS, variables }).catch(() => {})
      throw failure
    }
  })
  return { startSync, ...state }
}
