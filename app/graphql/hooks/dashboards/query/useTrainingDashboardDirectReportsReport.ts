import { useCallback } from 'react'
import { GET_TRAINING_DASHBOARD_DIRECT_REPORTS_REPORT } from '~/graphql/gql/src/dashboards/query/getTrainingDashboardDirectReportsReport'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Has the report mailed: on a room, or on the whole tenant for "0". A cached answer would send no mail. */
export function useTrainingDashboardDirectReportsReport({ roomId }: { roomId: string }) {
  const [run, { loading, error }] = useLazyQuery(GET_TRAINING_DASHBOARD_DIRECT_REPORTS_REPORT, {
    fetchPolicy: 'network-only',
  })
  const getReport = useCallback(
    async ({ email }: { email: string }) => {
      await run({ variables: { input: { roomId: Number.parseInt(roomId, 10), email } } })
      return true
    },
    [run, roomId],
  )
  return { getReport, loading, error }
}
