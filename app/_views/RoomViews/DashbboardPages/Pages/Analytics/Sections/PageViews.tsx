import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useMemo } from 'react'
import { AreaSpline } from '~/_components/Charts/AreaSpline'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { SectionHeader } from './SectionHeader'
import { viewLabels } from './viewLabels'

const reports = { overall: 'loop_page_views', unique: 'unique_user_loop_views' }

/** How often posts were read, day by day. */
export function PageViews() {
  const {
    pageViews: { categories = [], values = [] },
    pageViewType,
    onSetPageView,
  } = useAnalyticsContext()
  const series = useMemo(() => [{ data: values }], [values])
  if (!categories.length || !values.length) return null
  return (
    <ErrorBoundary>
      <Section>
        <SectionHeader labelId="post_views" downloadEnum={reports[pageViewType]} />
        <ChoiceToggles labels={viewLabels} selected={pageViewType} onChange={onSetPageView} />
        <AreaSpline series={series} categories={categories} />
      </Section>
    </ErrorBoundary>
  )
}
