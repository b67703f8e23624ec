/*
 * Frames an analytics chart with a header, a toggle between overall and unique figures, and an
 * error boundary. The caller owns the selected type and gets each change through onChange. The
 * same value also picks the report offered in the header, so download and chart go together.
 */
import { faInbox } from '@fortawesome/free-solid-svg-icons/faInbox'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import type { ReactNode } from 'react'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Translate } from '~/_translate/Translate'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { InformationBar } from '~/_views/RoomViews/DashbboardPages/Pages/shared/InformationBar'
import type { ViewToggleType } from '~/graphql/hooks/dashboards/query/useAnalyticsDashboard'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { SectionHeader } from './SectionHeader'

const labels = { overall: 'overall', unique: 'unique' }

interface ViewsSectionProps {
  labelId: string
  /**
   * Holds one report name for each toggle value; with selected at 'unique', the header gets
   * reports.unique.
   */
  reports: Record<ViewToggleType, string>
  selected: ViewToggleType
  onChange: (type: ViewToggleType) => void
  /** There are figures for the other choice alone. */
  isEmpty: boolean
  children: ReactNode
}

/** A chart of all views, or of the members behind them. */
export function ViewsSection({ labelId, reports, selected, onChange, isEmpty, children }: ViewsSectionProps) {
  // The date serves only as the boundary's reset key, so that a chart which failed for one date
  // gets another try when the date changes.
  const { date } = useAnalyticsContext()
  return (
    <ErrorBoundary resetKey={date}>
      <Section>
        <SectionHeader labelId={labelId} downloadEnum={reports[selected]} />
        <ChoiceToggles labels={labels} selected={selected} onChange={onChange} />
        {isEmpty ? (
          <InformationBar icon={faInbox}>
            <Translate id="no_views" defaultText="No views" />
          </InformationBar>
        ) : (
          children
        )}
      </Section>
    </ErrorBoundary>
  )
}
