import { NetworkStatus, type WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { GET_SYNC_JOB_STATUS } from '~/graphql/gql/src/sync/query/getSyncJobStatus'

/** Null where there has been no run. */
export type SyncJob = { status: string | null; stoppedAt?: number | null } | null | undefined

export const hasEnded = (job: SyncJob) => ['FAILED', 'SUCCEEDED'].includes(job?.status ?? '')
/** All other states mean that a run is on its way. */
export const isUnderWay = (job: SyncJob) => !!job?.status && !hasEnded(job)

interface SyncJobStatusOptions {
  syncSettingId: number
  fetchPolicy?: WatchQueryFetchPolicy
}

/** How the latest run went. Nobody is told when a run ends: ask again with `refetch`. */
export const useSyncJobStatus = ({ syncSettingId, fetchPolicy = 'cache-first' }: SyncJobStatusOptions) => {
  const { data, loading, error, refetch, networkStatus } = useQuery(GET_SYNC_JOB_STATUS, {
    variables: { syncSettingId },
    fetchPolicy,
    notifyOnNetworkStatusChange: true,
  })
  const loadingRefetch = networkStatus === NetworkStatus.refetch
  return { data: data?.getSyncJobStatus, loading, error, refetch, loadingRefetch }
}
