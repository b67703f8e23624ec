import { ReportButton } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useEngagementAnalyticsDashboardReport } from '~/graphql/hooks/dashboards/query/useEngagementAnalyticsDashboardReport'
import { useAppAnalyticsContext } from './AppAnalyticsContext'

/** Has the report of this period mailed. */
export function DownloadButton() {
  const { reportType, fromDate, toDate } = useAppAnalyticsContext()
  const { getReport } = useEngagementAnalyticsDashboardReport()
  return (
    <Section hideMarginBottom>
      <ReportButton getReport={({ email }) => getReport({ email, reportType, fromDate, toDate })} />
    </Section>
  )
}
