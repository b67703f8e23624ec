import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { CourseList } from '~/_views/TrainingDashboard/shared/CourseList'
import { useMyTrainingPaginated } from '~/graphql/hooks/dashboards/query/useMyTrainingPaginated'
import { useMyTrainingContext } from '../Context/MyTrainingContext'

export function Courses() {
  const { searchValue, statusType } = useMyTrainingContext()
  const filters = { query: searchValue, completeness: statusType }
  return (
    <Section>
      <CourseList
        list={useMyTrainingPaginated(filters)}
        filters={filters}
        labelId="complete_lessons_desc"
        totalKey="trainingDashboard.totalLessons"
        completedKey="trainingDashboard.lessonsCompleted"
      />
    </Section>
  )
}
