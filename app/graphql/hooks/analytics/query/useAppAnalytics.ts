import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'
import type { GetAppAnalyticsQuery } from '~/graphql/gql/generated'
import { GET_APP_ANALYTICS } from '~/graphql/gql/src/analytics/query/getAppAnalytics'
import type { ReportType } from '~/types/schemaEnumerations'

/** The last seven or thirty days ("week", "month"), or from one day to another. */
export interface ReportPeriod {
  reportType: ReportType
  /** Days, as "2025-05-03". */
  fromDate?: string
  toDate?: string
}

export type AppAnalytics = NonNullable<GetAppAnalyticsQuery['getAppAnalytics']>

const POLL_INTERVAL = 5000

/**
 * How the whole tenant was used. The server compiles that on demand, and is asked again until it has, also after a
 * failure. What it told before of the same period shows meanwhile.
 */
export function useAppAnalytics({ reportType: type, fromDate, toDate }: ReportPeriod) {
  const { data, loading, error, refetch, startPolling, stopPolling } = useQuery(GET_APP_ANALYTICS, {
    variables: { input: { type, fromDate, toDate } },
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: false, // a failure stays while it is asked again, and is told once
  })
  const report = data?.getAppAnalytics
  const isComplete = report?.status === 'available' && !error
  useEffect(() => {
    if (isComplete) return
    startPolling(POLL_INTERVAL)
    return stopPolling
  }, [isComplete, startPolling, stopPolling])
  return { data: report ?? undefined, loading, error, refetch }
}
