import { ReportButton } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useMyTeamXLS } from '~/graphql/hooks/dashboards/query/useMyTeamXLS'

export const DownloadButton = () => <ReportButton getReport={useMyTeamXLS().getMyTeamXLS} />
