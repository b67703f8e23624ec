import { CourseProgressListItem, Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { TrainingList } from '~/_views/TrainingDashboard/shared/TrainingList'
import { useMyTrainingPaginated } from '~/graphql/hooks/dashboards/query/useMyTrainingPaginated'
import { useMyTrainingContext } from '../Context/MyTrainingContext'

export function Courses() {
  const { searchValue, statusType } = useMyTrainingContext()
  const courses = useMyTrainingPaginated({ query: searchValue, completeness: statusType })
  return (
    <Section>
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
            labelId="complete_lessons_desc"
            totalKey="trainingDashboard.totalLessons"
            completedKey="trainingDashboard.lessonsCompleted"
          />
        )}
      </TrainingList>
    </Section>
  )
}
