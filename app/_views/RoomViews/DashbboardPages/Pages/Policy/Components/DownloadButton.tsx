/*
 * Joins the page's current filters with the email address that the report button hands over, and
 * asks for the report of that room.
 */
import { ReportButton } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { usePolicyDashboardReport } from '~/graphql/hooks/dashboards/query/usePolicyDashboardReport'
import { usePolicyDashboardContext } from '../Context/PolicyDashboardContext'

/** Has the list mailed as it is filtered. */
export function DownloadButton() {
  const { roomId, filters } = usePolicyDashboardContext()
  const { getReport } = usePolicyDashboardReport({ roomId })
  return <ReportButton getReport={({ email }) => getReport({ ...filters, email })} />
}
