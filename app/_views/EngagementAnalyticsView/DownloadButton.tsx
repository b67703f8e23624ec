import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { ReportButton } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { useEngagementAnalyticsDashboardReport } from '~/graphql/hooks/dashboards/query/useEngagementAnalyticsDashboardReport'
import { useAppAnalyticsContext } from './AppAnalyticsContext'

const Row = styled('div')({ display: 'flex', flexDirection: 'row-reverse', alignItems: 'center', gap: '1rem' })
const Remark = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

/** Has the report of this period mailed. Beside it stands whether newer figures than those on view are on their way. */
export function DownloadButton() {
  const { reportType, fromDate, toDate, isRunning } = useAppAnalyticsContext()
  const { getReport } = useEngagementAnalyticsDashboardReport()
  return (
    <Row>
      <ReportButton getReport={({ email }) => getReport({ email, reportType, fromDate, toDate })} />
      <Remark role="status">{isRunning && <Translate id="compiling_your_data" />}</Remark>
    </Row>
  )
}
