import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useMemo } from 'react'
import { PieChart } from '~/_components/Charts/PieChart'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { SectionHeader } from './SectionHeader'
import { viewLabels } from './viewLabels'

const reports = { overall: 'mobile_desktop_page_view_breakdown', unique: 'unique_user_mobile_desktop_breakdown' }

export function ViewsByBrowser() {
  const { viewsByBrowser: data, viewsByBrowserType, onSetViewByBrowser } = useAnalyticsContext()
  const series = useMemo(() => [{ name: 'Views', data: data ?? [] }], [data])
  if (!data?.length) return null
  return (
    <ErrorBoundary>
      <Section>
        <SectionHeader labelId="engagement_method" downloadEnum={reports[viewsByBrowserType]} />
        <ChoiceToggles labels={viewLabels} selected={viewsByBrowserType} onChange={onSetViewByBrowser} />
        <PieChart series={series} />
      </Section>
    </ErrorBoundary>
  )
}
