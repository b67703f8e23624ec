import type { ApolloCache } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { START_SYNC } from '~/graphql/gql/src/sync/mutations/startSync'
import { GET_SYNC_JOB_STATUS } from '~/graphql/gql/src/sync/query/getSyncJobStatus'
import { readAnew } from '~/graphql/polyfill/readAnew'

/** From the press on, the run shows as submitted wherever its status stands: nobody starts a second one. */
export const useStartSync = ({ syncSettingId }: { syncSettingId: number }) => {
  const [mutate, { loading, error, data, client }] = useMutation(START_SYNC)
  const startSync = useCallback(async () => {
    const variables = { syncSettingId }
    const show = (cache: ApolloCache) =>
      cache.updateQuery({ query: GET_SYNC_JOB_STATUS, variables }, (held) => {
        const job = held?.getSyncJobStatus
        return job && { getSyncJobStatus: { ...job, status: 'SUBMITTED' } }
      })
    try {
      return await mutate({
        variables,
        optimisticResponse: { startSync: true },
        update: (cache) => void show(cache), // whatever the server answers: an error alone is a refusal
      })
    } catch (failure) {
      // it may run all the same: the answer alone got lost, or a colleague was first
      readAnew(client, { query: GET_SYNC_JOB_STATUS, variables }).catch(() => {})
      throw failure
    }
  }, [mutate, client, syncSettingId])
  return { startSync, loading, error, data: data?.startSync }
}
