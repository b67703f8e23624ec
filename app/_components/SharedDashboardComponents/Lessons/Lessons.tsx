import { styled } from 'kits/settings-theme/themeIndex'
import type { LessonRecord } from '~/graphql/hooks/dashboards/query/useLearnerCourses'
import { Lesson } from './Lesson'

const List = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', padding: '0.5rem' })

/** Its properties are the lessons, as of a list that is spread. */
export const Lessons = (lessons: Record<number, LessonRecord>) => (
  <List>
    {Object.values(lessons).map((lesson, index) => (
      <Lesson key={lesson.postId ?? lesson.id} index={index} lesson={lesson} />
    ))}
  </List>
)
