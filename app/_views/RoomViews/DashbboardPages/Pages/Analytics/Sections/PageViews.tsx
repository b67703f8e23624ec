/*
 * Draws the chosen daily views as a chart, with toggles and a matching report.
 */
import { useMemo } from 'react'
import { AreaSpline } from '~/_components/Charts/AreaSpline'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { ViewsSection } from './ViewsSection'

const reports = { overall: 'loop_page_views', unique: 'unique_user_loop_views' }

/** How often posts were read, day by day. */
export function PageViews() {
  const { pageViews, hasPageViews, pageViewType, onSetPageView } = useAnalyticsContext()
  const { categories, values } = pageViews
  // Keeps the same series until the values change, so redraws don't hand the chart new data.
  // Stands before the early return, as hooks must run at every draw.
  const series = useMemo(() => [{ data: values ?? [] }], [values])
  if (!hasPageViews) return null
  return (
    <ViewsSection
      labelId="post_views"
      reports={reports}
      selected={pageViewType}
      onChange={onSetPageView}
      isEmpty={!categories?.length || !values?.length}
    >
      <AreaSpline series={series} categories={categories ?? []} />
    </ViewsSection>
  )
}
