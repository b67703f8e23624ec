import { ReportButton } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useRoomAnalyticsReportEmail } from '~/graphql/hooks/analytics/query/useRoomAnalyticsReportEmail'
import { useAnalyticsContext } from './Context/AnalyticsContext'

/** Has the data of a section mailed, which the server knows by this key. */
export function AnalyticsDownloadButton({ downloadEnum }: { downloadEnum: string }) {
  const { roomId, date } = useAnalyticsContext()
  const { getReport } = useRoomAnalyticsReportEmail()
  return <ReportButton getReport={({ email }) => getReport({ email, downloadEnum, roomId, date })} />
}
