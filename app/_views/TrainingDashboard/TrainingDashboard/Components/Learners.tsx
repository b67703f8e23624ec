/*
 * Shows learners with their progress, either those the admin query returns or those who report to
 * the member. Both exports take the shared filters from the dashboard context, run their own paged
 * query with them and hand the result to one common list. They differ just in the query and in the
 * text for an empty list, so a change to a row reaches both views.
 */
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { TrainingList, type TrainingListProps } from '~/_views/TrainingDashboard/shared/TrainingList'
import { useAdminTrainingDirectReportsPaginated } from '~/graphql/hooks/dashboards/query/useAdminTrainingDirectReportsPaginated'
import { useAdminTrainingLearnersPaginated } from '~/graphql/hooks/dashboards/query/useAdminTrainingLearnersPaginated'
import { useTrainingDashboardContext } from '../Context/TrainingDashboardContext'
import { Learner, type LearnerRecord } from './Learner'

const LearnerList = (
  props: Pick<TrainingListProps<LearnerRecord>, 'filters' | 'whenEmpty'> & {
    /**
     * Wanted whole, since each row also gets its refetchHeld. The direct reports' query has to
     * return a matching shape.
     */
    list: ReturnType<typeof useAdminTrainingLearnersPaginated>
  },
) => (
  <TrainingList {...props}>
    {(learner) => <Learner key={learner.id} learner={learner} refetchHeld={props.list.refetchHeld} />}
  </TrainingList>
)

export function Learners() {
  const { filters } = useTrainingDashboardContext()
  const list = useAdminTrainingLearnersPaginated(filters)
  const whenEmpty = <NoItemsInList labelId="no_learners" defaultText="No learners yet" />
  return <LearnerList {...{ filters, list, whenEmpty }} />
}

/** Those who report to the member. */
export function DirectReports() {
  const { filters } = useTrainingDashboardContext()
  const list = useAdminTrainingDirectReportsPaginated(filters)
  const whenEmpty = <NoItemsInList labelId="no_team_members" defaultText="Nobody reports to you yet" />
  return <LearnerList {...{ filters, list, whenEmpty }} />
}
