import { ReportButton } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useRoomAnalyticsReportEmail } from '~/graphql/hooks/analytics/query/useRoomAnalyticsReportEmail'
import { useAnalyticsContext } from './Context/AnalyticsContext'

interface AnalyticsDownloadButtonProps {
  /** The phrase that names the section. */
  labelId: string
  /** By this key the server knows it. */
  downloadEnum: string
}

/** Has the data of a section mailed. */
export function AnalyticsDownloadButton({ labelId, downloadEnum }: AnalyticsDownloadButtonProps) {
  const { roomId, date } = useAnalyticsContext()
  const { getReport } = useRoomAnalyticsReportEmail()
  return (
    <ReportButton
      subject={useTranslate({ id: labelId })}
      getReport={({ email }) => getReport({ email, downloadEnum, roomId, date })}
    />
  )
}
