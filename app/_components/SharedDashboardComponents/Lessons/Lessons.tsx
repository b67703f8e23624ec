/*
 * Lists lessons in numbered rows, or says that there are none.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import type { LessonRecord } from '~/graphql/hooks/dashboards/query/useLearnerCourses'
import { Lesson } from './Lesson'

const List = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', padding: '0.5rem' })

/** Its properties are the lessons, as of a list that is spread. */
export function Lessons(lessons: Record<number, LessonRecord>) {
  // Integer keys come in ascending order, so the lessons keep the order of the spread list. Any
  // further property passed here would be taken for a lesson.
  const list = Object.values(lessons)
  if (!list.length) return <NoItemsInList labelId="no_lessons" defaultText="No lessons yet" />
  return (
    <List>
      {list.map((lesson, index) => (
        <Lesson key={lesson.postId ?? lesson.id} index={index} lesson={lesson} />
      ))}
    </List>
  )
}
