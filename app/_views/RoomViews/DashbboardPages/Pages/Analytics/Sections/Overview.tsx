/*
 * Shows the month's counts of posts, comments and attachments as tiles, with a report.
 */
import { Tiles } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { OverviewStat, Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { SectionHeader } from './SectionHeader'

export function Overview() {
  const { postsCount, commentsCount, attachmentsCount } = useAnalyticsContext()
  // Empty only if all three are 0, and the context turns missing counts into 0. With 0 posts and 2
  // comments all the tiles are drawn.
  const isEmpty = !postsCount && !commentsCount && !attachmentsCount
  return (
    <Section>
      {!isEmpty && (
        <>
          <SectionHeader labelId="overview" downloadEnum="loop_overview" />
          <Tiles>
            <OverviewStat type="posts" count={postsCount} />
            <OverviewStat type="comments" count={commentsCount} />
            <OverviewStat type="attachments" count={attachmentsCount} />
          </Tiles>
        </>
      )}
    </Section>
  )
}
