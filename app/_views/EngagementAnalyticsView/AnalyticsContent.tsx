import { Loader } from 'kits/loaders/loaderIndex'
import { Translate } from '~/_translate/Translate'
import { Section, StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { MissingFigures } from '~/_views/RoomViews/DashbboardPages/Pages/shared/MissingFigures'
import { useAppAnalyticsContext } from './AppAnalyticsContext'
import { DailyViews } from './DailyViews'
import { DownloadButton } from './DownloadButton'
import { MostActivePlugins } from './MostActivePlugins'
import { MostActivePosts } from './MostActivePosts'
import { MostActiveRooms } from './MostActiveRooms'
import { Overview } from './Overview'

/** The report, once there is one. */
export function AnalyticsContent() {
  const { data, isRunning, loading, error, refetch } = useAppAnalyticsContext()
  // of a period that was seen before, the last report stays while the next one is compiled
  if (isRunning && !data?.dailyActivity)
    return (
      <Section>
        <StyledLabel label={<Translate id="compiling_your_data" />} />
        <Loader size={60} isRelative text="Compiling app analytics..." />
      </Section>
    )
  return (
    <MissingFigures
      hasFigures={!!data}
      {...{ loading, error, refetch }}
      loader={<Loader size={60} isRelative text="Loading app analytics..." />}
    >
      <DownloadButton />
      <Overview />
      <DailyViews />
      <MostActiveRooms />
      <MostActivePosts />
      <MostActivePlugins />
    </MissingFigures>
  )
}
