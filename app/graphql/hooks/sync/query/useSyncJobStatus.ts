import { NetworkStatus, type WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { GET_SYNC_JOB_STATUS } from '~/graphql/gql/src/sync/query/getSyncJobStatus'

/** All other states mean that a run is on its way. */
export const hasEnded = (job?: { status: string | null } | null) => ['FAILED', 'SUCCEEDED'].includes(job?.status ?? '')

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
