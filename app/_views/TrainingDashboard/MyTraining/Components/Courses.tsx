/*
 * Lists the member's own courses, narrowed by the search text and status from the context. The
 * same filters object goes to the query and to CourseList, so both speak of the same selection.
 */
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { CourseList } from '~/_views/TrainingDashboard/shared/CourseList'
import { useMyTrainingPaginated } from '~/graphql/hooks/dashboards/query/useMyTrainingPaginated'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { useMyTrainingContext } from '../Context/MyTrainingContext'

export function Courses() {
  const { searchValue, statusType } = useMyTrainingContext()
  const filters = { query: searchValue, completeness: statusType }
  const list = useMyTrainingPaginated(filters)
  // No reloads key is given: a changed filter already leads to a new query, as the test of
  // MyTraining shows.
  useListReloads({}, () => list.refetchHeld())
  return (
    <Section>
      <CourseList
        list={list}
        filters={filters}
        labelId="complete_lessons_desc"
        totalKey="trainingDashboard.totalLessons"
        completedKey="trainingDashboard.lessonsCompleted"
      />
    </Section>
  )
}
