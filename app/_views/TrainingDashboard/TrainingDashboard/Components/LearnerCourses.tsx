/*
 * Reads and lists the courses of one learner inside the footer of their row. Opening starts the
 * read, and the result is then set against the counts in the row, with refetchHeld at hand to read
 * the list of learners anew.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { useFreshList, useReadWhenOpened } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { type LearnerCourseRecord, useLearnerCourses } from '~/graphql/hooks/dashboards/query/useLearnerCourses'
import { LearnerCourse } from './LearnerCourse'

/** Whether a course without lessons counts, the server alone knows. */
const isCompleted = ({ typeSpecificProps: { totalLessons, lessonsCompleted } = {} }: LearnerCourseRecord) =>
  totalLessons ? totalLessons === lessonsCompleted : undefined

const Place = styled('div')({ padding: '0.5rem' })

interface LearnerCoursesProps {
  learnerId: number
  /** How many there are for them, and how many they have completed, as the row says. */
  totalCourses: number
  coursesCompleted: number
  opened: boolean
  refetchHeld: () => Promise<unknown>
}

export function LearnerCourses({
  learnerId,
  totalCourses,
  coursesCompleted,
  opened,
  refetchHeld,
}: LearnerCoursesProps) {
  const { getLearnerCourses, ...read } = useLearnerCourses()
  // missing is what to show while there are no courses to list.
  const missing = useReadWhenOpened({ opened, ask: () => getLearnerCourses(learnerId), read })

  // entries stays undefined during a read, so the row's counts are not held against a list in
  // progress. isCompleted gives true for 3 of 3 lessons, false for 2 of 3 and undefined for a
  // course with none.
  useFreshList({
    total: totalCourses,
    completed: coursesCompleted,
    entries: read.loading ? undefined : read.data,
    isCompleted,
    refetchHeld,
  })

  // Must come after the hooks, which React needs in the same order on each render. An empty array
  // passes this check and gets the no_courses message below.
  if (!read.data) return missing
  return (
    <Place>
      {read.data.map((course) => (
        <LearnerCourse key={course.id} course={course} />
      ))}
      {read.data.length === 0 && <NoItemsInList labelId="no_courses" defaultText="No courses yet" />}
    </Place>
  )
}
