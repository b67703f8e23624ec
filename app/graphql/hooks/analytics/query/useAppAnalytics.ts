import { useApolloClient, useQuery } from '@apollo/client/react'
import { GET_APP_ANALYTICS } from '~/graphql/gql/src/analytics/query/getAppAnalytics'
import { enumeration } from '~/types/enumeration'

/** The period of a report: the last seven or thirty days, or from one day to another. */
export const ReportType = enumeration('week', 'month', 'date')
export type ReportType = keyof typeof ReportType

export interface ReportPeriod {
  reportType: ReportType
  /** Days, as "2025-05-03". */
  fromDate?: string
  toDate?: string
}

/** How the whole tenant was used. The server compiles that on demand, and is asked again until it has. */
export function useAppAnalytics({ reportType: type, fromDate, toDate }: ReportPeriod) {
  const variables = { input: { type, fromDate, toDate } }
  const client = useApolloClient()
  const { data, loading, error, refetch } = useQuery(GET_APP_ANALYTICS, {
    variables,
    fetchPolicy: 'cache-and-network',
    pollInterval: 5000,
    skipPollAttempt: () =>
      client.readQuery({ query: GET_APP_ANALYTICS, variables })?.getAppAnalytics?.status === 'available',
  })
  return { data: data?.getAppAnalytics ?? undefined, loading, error, refetch }
}
