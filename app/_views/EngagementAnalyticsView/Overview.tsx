/*
 * Shows the headline counts of the report in one card, under a title line that also holds the
 * download. The figures come from the shared context, so they follow the period chosen elsewhere
 * on the screen. They stand in two groups, people by what they did and people by device, which the
 * card's styling parts with a line.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { Card } from '~/_components/FormElements/Card'
import { OverviewStat, Section, Tiles } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAppAnalyticsContext } from './AppAnalyticsContext'
import { DownloadButton } from './DownloadButton'

/** The report's download comes first, and stands at the end of the line. */
const TitleLine = styled('div')({
  display: 'flex',
  flexDirection: 'row-reverse',
  alignItems: 'flex-end',
  justifyContent: 'space-between',
  gap: '1rem',
  marginBottom: '0.5rem',
  '& > h2': { minWidth: 0, marginBottom: 0, overflowWrap: 'anywhere' },
})

/** Phones have just enough room for four figures side by side. */
const Figures = styled(Card)(({ theme }) => ({
  paddingInline: '0.5rem',
  '& > * + *': { paddingTop: '1rem', borderTop: `1px solid ${theme.color.neutral[100]}` },
}))

export function Overview() {
  // Each level of the report may be absent, from the data itself down to a single count, and any
  // gap is drawn as 0. The "only" counts are read from the same device object as the users beside
  // them.
  const { data } = useAppAnalyticsContext()
  return (
    <Section>
      <TitleLine>
        <DownloadButton />
        <StyledLabel as="h2" label={<Translate id="overview" />} />
      </TitleLine>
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
