/*
 * Lets the member switch between the views by writing the choice to the dashboard context.
 */
import { omit } from 'es-toolkit/object'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { useOrgChartsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { useTrainingDashboardContext } from '../Context/TrainingDashboardContext'

/**
 * The keys are the view names that onSetView receives, so they must match the context's view type.
 */
const labels = { courses: 'courses', learners: 'learners', directReports: 'direct_reports' }

export function ViewToggle() {
  const { onSetView } = useTrainingDashboardContext()
  return (
    <ChoiceToggles labels={useOrgChartsEnabled() ? labels : omit(labels, ['directReports'])} onChange={onSetView} />
  )
}
