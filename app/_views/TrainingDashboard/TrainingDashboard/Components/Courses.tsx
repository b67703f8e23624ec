import { CourseProgressListItem } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { TrainingList } from '~/_views/TrainingDashboard/shared/TrainingList'
import { useAdminTrainingCoursesPaginated } from '~/graphql/hooks/dashboards/query/useAdminTrainingCoursesPaginated'
import { useTrainingDashboardContext } from '../Context/TrainingDashboardContext'

export function Courses() {
  const { searchValue, statusType } = useTrainingDashboardContext()
  const courses = useAdminTrainingCoursesPaginated({ query: searchValue, completeness: statusType })
  return (
    <TrainingList
      list={courses}
      loadingId="loading_courses"
      emptyId="no_courses"
      isFiltered={!!searchValue || statusType !== 'all'}
    >
      {(course) => (
        <CourseProgressListItem
          key={course.id}
          course={course}
          labelId="complete_learners_desc"
          totalKey="trainingDashboard.totalLearners"
          completedKey="trainingDashboard.learnersCompleted"
        />
      )}
    </TrainingList>
  )
}
