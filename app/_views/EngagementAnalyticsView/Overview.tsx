import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { Card } from '~/_components/FormElements/Card'
import { OverviewStat, Section, Tiles } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAppAnalyticsContext } from './AppAnalyticsContext'

const Head = styled('div')({ display: 'flex', alignItems: 'baseline', justifyContent: 'space-between', gap: '1rem' })
const Remark = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))
/** Phones have just enough room for four figures side by side. */
const Figures = styled(Card)(({ theme }) => ({
  paddingInline: '0.5rem',
  '& > * + *': { paddingTop: '1rem', borderTop: `1px solid ${theme.color.neutral[100]}` },
}))

/** Above it stands whether newer figures than those on view are on their way. */
export function Overview() {
  const { data, isRunning } = useAppAnalyticsContext()
  return (
    <Section>
      <Head>
        <StyledLabel as="h2" label={<Translate id="overview" />} />
        <Remark role="status">{isRunning && <Translate id="compiling_your_data" />}</Remark>
      </Head>
      <Figures>
        <Tiles>
          <OverviewStat type="activeUsers" count={data?.activeUsersCount ?? 0} />
          <OverviewStat type="loggedInUsers" count={data?.loggedInUsersCount ?? 0} />
          <OverviewStat type="contentCreators" count={data?.contentCreatorsCount ?? 0} />
        </Tiles>
        <Tiles>
          <OverviewStat type="desktopUsers" count={data?.uniqueDesktopCounts?.users ?? 0} />
          <OverviewStat type="desktopOnlyUsers" count={data?.uniqueDesktopCounts?.desktopOnly ?? 0} />
          <OverviewStat type="mobileUsers" count={data?.uniqueMobileCounts?.users ?? 0} />
          <OverviewStat type="mobileOnlyUsers" count={data?.uniqueMobileCounts?.mobileOnly ?? 0} />
        </Tiles>
      </Figures>
    </Section>
  )
}
