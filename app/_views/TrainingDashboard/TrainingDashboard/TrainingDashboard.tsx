/*
 * Lays out the training dashboard: the view toggle, the totals, the filters and the list of the
 * chosen view. The wrapper puts the context provider around the component, so the toggle and
 * filters write to the same state that the lists read. The totals of all available views stay
 * mounted and are merely hidden, while a list is mounted only as long as its view is chosen.
 */
import { DashboardScreen, Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useOrgChartsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { Courses } from './Components/Courses'
import { Filters } from './Components/Filters'
import { DirectReports, Learners } from './Components/Learners'
import { CoursesStats, DirectReportsStats, LearnersStats } from './Components/Stats'
import { ViewToggle } from './Components/ViewToggle'
import { useTrainingDashboardContext, withTrainingDashboardContextProvider } from './Context/TrainingDashboardContext'

/** How the tenant's training goes: by course, by learner, and for those who report to the member. */
export const TrainingDashboard = withTrainingDashboardContextProvider(function TrainingDashboard() {
  const { viewType } = useTrainingDashboardContext()
  // Guards both the totals and the list of direct reports, so neither query runs without org
  // charts, even if that view is still the chosen one.
  const hasOrgCharts = useOrgChartsEnabled()
  return (
    <DashboardScreen type="trainingDashboard" labelId="training_dashboard" view={viewType}>
      <Section>
        <ViewToggle />
      </Section>
      <Section>
        {/* Read once for all views, which are changed often. */}
        <div hidden={viewType !== 'courses'}>
          <CoursesStats />
        </div>
        <div hidden={viewType !== 'learners'}>
          <LearnersStats />
        </div>
        {hasOrgCharts && (
          <div hidden={viewType !== 'directReports'}>
            <DirectReportsStats />
          </div>
        )}
      </Section>
      <Filters />
      <Section>
        {viewType === 'courses' && <Courses />}
        {viewType === 'learners' && <Learners />}
        {viewType === 'directReports' && hasOrgCharts && <DirectReports />}
      </Section>
    </DashboardScreen>
  )
})
