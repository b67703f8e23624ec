/*
 * Offers two report buttons that differ in the hook whose result they spread into ReportButton.
 */
import { ReportButton } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useTrainingDashboardDirectReportsReport } from '~/graphql/hooks/dashboards/query/useTrainingDashboardDirectReportsReport'
import { useTrainingDashboardReport } from '~/graphql/hooks/dashboards/query/useTrainingDashboardReport'

/**
 * Created once outside the components, so both hooks get the same object on each render.
 */
const wholeTenant = { roomId: '0' }

export const DownloadButton = () => <ReportButton {...useTrainingDashboardReport(wholeTenant)} />
export const DirectReportsDownloadButton = () => (
  <ReportButton {...useTrainingDashboardDirectReportsReport(wholeTenant)} />
)
