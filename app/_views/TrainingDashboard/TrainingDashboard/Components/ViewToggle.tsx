import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { Translate } from '~/_translate/Translate'
import { useOrgChartsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { TrainingDashboardViewType, useTrainingDashboardContext } from '../Context/TrainingDashboardContext'

const labels = { courses: 'courses', learners: 'learners', directReports: 'direct_reports' }

export function ViewToggle() {
  const { onSetView } = useTrainingDashboardContext()
  const hasOrgCharts = useOrgChartsEnabled()
  const views = Object.values(TrainingDashboardViewType).filter((id) => id !== 'directReports' || hasOrgCharts)
  return (
    <ToggleContentView
      toggles={views.map((id) => ({ id, label: <Translate id={labels[id]} />, onClick: onSetView }))}
    />
  )
}
