import { Loader } from 'kits/loaders/loaderIndex'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { MissingFigures } from '~/_views/RoomViews/DashbboardPages/Pages/shared/MissingFigures'
import { useAppAnalyticsContext } from './AppAnalyticsContext'
import { DailyViews } from './DailyViews'
import { DownloadButton } from './DownloadButton'
import { MostActivePlugins } from './MostActivePlugins'
import { MostActivePosts } from './MostActivePosts'
import { MostActiveRooms } from './MostActiveRooms'
import { Overview } from './Overview'

const Compiling = () => (
  <>
    <StyledLabel label={<Translate id="compiling_your_data" />} />
    <Loader size={60} isRelative text="Compiling app analytics..." />
  </>
)

/** The report, once there is one. */
export function AnalyticsContent() {
  const { data, isRunning, loading, error, refetch } = useAppAnalyticsContext()
  return (
    <MissingFigures
      hasFigures={isRunning ? !!data?.dailyActivity : !!data}
      loading={loading || isRunning}
      error={error}
      refetch={refetch}
      loader={isRunning ? <Compiling /> : <Loader size={60} isRelative text="Loading app analytics..." />}
    >
      <Section>
        <DownloadButton />
      </Section>
      <Overview />
      <DailyViews />
      <MostActiveRooms />
      <MostActivePosts />
      <MostActivePlugins />
    </MissingFigures>
  )
}
