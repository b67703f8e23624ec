/*
 * Lists the training courses for the admin's dashboard, counting learners per course where the
 * member's own list counts lessons.
 */
import { CourseList } from '~/_views/TrainingDashboard/shared/CourseList'
import { useAdminTrainingCoursesPaginated } from '~/graphql/hooks/dashboards/query/useAdminTrainingCoursesPaginated'
import { useTrainingDashboardContext } from '../Context/TrainingDashboardContext'

export function Courses() {
  const { query, completeness } = useTrainingDashboardContext().filters
  // Just these two fields are picked, so anything else in the context's filters stays out of the
  // query.
  const filters = { query, completeness }
  return (
    <CourseList
      list={useAdminTrainingCoursesPaginated(filters)}
      filters={filters}
      labelId="complete_learners_desc"
      totalKey="trainingDashboard.totalLearners"
      completedKey="trainingDashboard.learnersCompleted"
    />
  )
}
