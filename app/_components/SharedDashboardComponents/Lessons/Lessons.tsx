import type { LessonRecord } from '~/graphql/hooks/dashboards/query/useLearnerCourses'
import { Lesson } from './Lesson'

/** Its properties are the lessons, as of a list that is spread. */
export const Lessons = (lessons: Record<number, LessonRecord>) =>
  Object.values(lessons).map((lesson, index) => (
    <Lesson key={lesson.postId ?? lesson.id} index={index} lesson={lesson} />
  ))
