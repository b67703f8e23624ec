/*
 * Decides what the analytics page shows: the report's sections, a notice while waiting, or a
 * failed read. The state comes from the analytics context, and the sections receive no props from
 * here. They are mounted only once there are figures.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAppAnalyticsContext } from './AppAnalyticsContext'
import { DailyViews } from './DailyViews'
import { MostActivePlugins } from './MostActivePlugins'
import { MostActivePosts } from './MostActivePosts'
import { MostActiveRooms } from './MostActiveRooms'
import { Overview } from './Overview'

const Waiting = ({ isRunning }: { isRunning: boolean }) => (
  <>
    {isRunning && <StyledLabel as="h2" label={<Translate id="compiling_your_data" />} />}
    <Loader size={60} isRelative text={`${isRunning ? 'Compiling' : 'Loading'} app analytics...`} />
  </>
)

/** The report once there is one, or why there is none. */
export function AnalyticsContent() {
  const { data, isRunning, loading, error, refetch } = useAppAnalyticsContext()
  // While a report is running, data without `dailyActivity` counts as not there yet, so the
  // waiting notice stays. Once it has stopped running, any data is enough.
  const hasFigures = isRunning ? !!data?.dailyActivity : !!data
  // Compiling is passed on as loading; otherwise the lack of figures during a run could be taken
  // for a failed read.
  const missing = useMissingRead(hasFigures, { loading: loading || isRunning, error, refetch })
  if (!hasFigures) {
    return <Section>{missing.failure ? <FailedRead {...missing} /> : <Waiting isRunning={isRunning} />}</Section>
  }
  return (
    <>
      <Overview />
      <DailyViews />
      <MostActiveRooms />
      <MostActivePosts />
      <MostActivePlugins />
    </>
  )
}
