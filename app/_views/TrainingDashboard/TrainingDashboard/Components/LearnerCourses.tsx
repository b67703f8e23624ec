import { styled } from 'kits/settings-theme/themeIndex'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { useReadWhenOpened } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useLearnerCourses } from '~/graphql/hooks/dashboards/query/useLearnerCourses'
import { LearnerCourse } from './LearnerCourse'

const Place = styled('div')({ padding: '0.5rem' })

interface LearnerCoursesProps {
  learnerId: number
  opened: boolean
}

export function LearnerCourses({ learnerId, opened }: LearnerCoursesProps) {
  const { getLearnerCourses, ...read } = useLearnerCourses()
  const missing = useReadWhenOpened({ opened, ask: () => getLearnerCourses(learnerId), read })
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
