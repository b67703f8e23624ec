import { styled } from 'kits/settings-theme/themeIndex'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { useFreshList, useReadWhenOpened } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useLearnerCourses } from '~/graphql/hooks/dashboards/query/useLearnerCourses'
import { LearnerCourse } from './LearnerCourse'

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
  const missing = useReadWhenOpened({ opened, ask: () => getLearnerCourses(learnerId), read })

  const completed = read.data?.filter(
    ({ typeSpecificProps: { totalLessons, lessonsCompleted } = {} }) => totalLessons === lessonsCompleted,
  )
  const hasOtherCounts = read.data?.length !== totalCourses || completed?.length !== coursesCompleted
  useFreshList(!!read.data && !read.loading && hasOtherCounts, refetchHeld)

  if (!read.data) return missing
  return (
    <Place>
      {read.data.map((course) => (
        <LearnerCourse key={course.id} course={course} />
      ))}
      {read.data.length === 0 && <NoItemsInList labelId="no_courses" />}
    </Place>
  )
}
