/*
 * Draws the browser figures from the analytics context as a pie chart inside ViewsSection, which
 * also carries the toggle between overall and unique views.
 */
import { useMemo } from 'react'
import { PieChart } from '~/_components/Charts/PieChart'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { ViewsSection } from './ViewsSection'

const reports = { overall: 'mobile_desktop_page_view_breakdown', unique: 'unique_user_mobile_desktop_breakdown' }

export function ViewsByBrowser() {
  const { viewsByBrowser: data, hasViewsByBrowser, viewsByBrowserType, onSetViewByBrowser } = useAnalyticsContext()
  const series = useMemo(() => [{ name: 'Views', data: data ?? [] }], [data])
  // Two kinds of empty differ: without this flag the section is gone, while an empty choice alone
  // keeps the section and its toggle.
  if (!hasViewsByBrowser) return null
  return (
    <ViewsSection
      labelId="engagement_method"
      reports={reports}
      selected={viewsByBrowserType}
      onChange={onSetViewByBrowser}
      isEmpty={!data?.length}
    >
      <PieChart series={series} />
    </ViewsSection>
  )
}
