/*
 * Sets the order of the sections and hands the state of the request to `MissingFigures`, which
 * stands in for them while there is nothing to show. The sections get no props: they take their
 * figures from the context, and several draw nothing when theirs are empty.
 */
import { MissingFigures } from '../shared/MissingFigures'
import { useAnalyticsContext } from './Context/AnalyticsContext'
import { EngagementMethod } from './Sections/EngagementMethod'
import { MostViewedPosts } from './Sections/MostViewedPosts'
import { Overview } from './Sections/Overview'
import { PageViews } from './Sections/PageViews'
import { PopularAttachments } from './Sections/PopularAttachments'
import { UserPageViews } from './Sections/UserPageViews'
import { ViewsByBrowser } from './Sections/ViewsByBrowser'
import { VisitorMap } from './Sections/VisitorMap'

/** The figures of the month, once there are any. */
export function AnalyticsStructure() {
  const { hasFigures, loading, error, refetch } = useAnalyticsContext()
  return (
    <MissingFigures {...{ hasFigures, loading, error, refetch }}>
      <Overview />
      <PageViews />
      <ViewsByBrowser />
      <MostViewedPosts />
      <PopularAttachments />
      <VisitorMap />
      <UserPageViews />
      <EngagementMethod />
    </MissingFigures>
  )
}
