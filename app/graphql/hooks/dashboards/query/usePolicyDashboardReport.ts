/*
 * Wraps the mailed report so that callers give only filters and an address.
 */
import { GET_POLICY_DASHBOARD_REPORT } from '~/graphql/gql/src/dashboards/query/getPolicyDashboardReport'
import { useReport } from '~/graphql/polyfill/useReport'
import type { PolicyFilters } from './usePolicyDashboard'

/** Has the list of members mailed as it is filtered. */
export function usePolicyDashboardReport({ roomId }: { roomId: string }) {
  const { getReport, ...state } = useReport(GET_POLICY_DASHBOARD_REPORT)
  return {
    ...state,
    // The room goes in last and as a number: "12" is sent as 12 beside the filters.
    getReport: (wanted: PolicyFilters & { email: string }) =>
      getReport({ ...wanted, roomId: Number.parseInt(roomId, 10) }),
  }
}
