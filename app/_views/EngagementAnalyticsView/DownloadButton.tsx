import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { ReportButton } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useEngagementAnalyticsDashboardReport } from '~/graphql/hooks/dashboards/query/useEngagementAnalyticsDashboardReport'
import { useAppAnalyticsContext } from './AppAnalyticsContext'

/** Has the report of this period mailed. */
export function DownloadButton() {
  const { reportType, fromDate, toDate } = useAppAnalyticsContext()
  const { getReport } = useEngagementAnalyticsDashboardReport()
  const { isMobile } = useMobileDesktopMedia()
  return (
    <ReportButton isSmall={isMobile} getReport={({ email }) => getReport({ email, reportType, fromDate, toDate })} />
  )
}
