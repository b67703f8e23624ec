import { T6 } from 'kits/settings-theme/themeIndex'
import type { LessonRecord } from '~/graphql/hooks/dashboards/query/useLearnerCourses'

interface LessonProps {
  index: number
  lesson: LessonRecord
}

export const Lesson = ({ index, lesson: { name, completed } }: LessonProps) => (
  <T6 style={{ fontWeight: completed ? 700 : 600 }}>
    {`${index + 1}`.padStart(2, '0')} - {name}
  </T6>
)
