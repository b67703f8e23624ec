import { TrainingList, type TrainingListProps } from '~/_views/TrainingDashboard/shared/TrainingList'
import { useAdminTrainingDirectReportsPaginated } from '~/graphql/hooks/dashboards/query/useAdminTrainingDirectReportsPaginated'
import { useAdminTrainingLearnersPaginated } from '~/graphql/hooks/dashboards/query/useAdminTrainingLearnersPaginated'
import { useTrainingDashboardContext } from '../Context/TrainingDashboardContext'
import { Learner, type LearnerRecord } from './Learner'

const LearnerList = (
  props: Pick<TrainingListProps<LearnerRecord>, 'filters' | 'emptyId'> & {
    list: ReturnType<typeof useAdminTrainingLearnersPaginated>
  },
) => (
  <TrainingList {...props} loadingId="loading_learners">
    {(learner) => <Learner key={learner.id} learner={learner} refetchHeld={props.list.refetchHeld} />}
  </TrainingList>
)

export function Learners() {
  const { filters } = useTrainingDashboardContext()
  return <LearnerList filters={filters} list={useAdminTrainingLearnersPaginated(filters)} emptyId="no_learners" />
}

/** Those who report to the member. */
export function DirectReports() {
  const { filters } = useTrainingDashboardContext()
  return (
    <LearnerList filters={filters} list={useAdminTrainingDirectReportsPaginated(filters)} emptyId="no_team_members" />
  )
}
