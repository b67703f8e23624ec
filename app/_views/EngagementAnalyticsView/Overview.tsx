import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { Card } from '~/_components/FormElements/Card'
import { OverviewStat, Section, Tiles } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAppAnalyticsContext } from './AppAnalyticsContext'
import { DownloadButton } from './DownloadButton'

const Head = styled('div')({
  display: 'flex',
  flexDirection: 'row-reverse',
  alignItems: 'center',
  gap: '1rem',
  marginBottom: '0.5rem',
  '& > h2': { margin: '0 auto 0 0' },
})
/** Phones have just enough room for four figures side by side. */
const Figures = styled(Card)(({ theme }) => ({
  paddingInline: '0.5rem',
  '& > * + *': { paddingTop: '1rem', borderTop: `1px solid ${theme.color.neutral[100]}` },
}))

export function Overview() {
  const { data } = useAppAnalyticsContext()
  const { isMobile } = useMobileDesktopMedia()
  return (
    <Section>
      <Head>
        {isMobile && <DownloadButton />}
        <StyledLabel as="h2" label={<Translate id="overview" />} />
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
