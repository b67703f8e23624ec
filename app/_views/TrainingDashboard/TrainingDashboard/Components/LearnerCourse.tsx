/*
 * Draws one course of a learner with the lessons completed so far; the row itself is not
 * clickable, but its footer unfolds.
 */
import { CourseProgressListItem, Lessons } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import type { LearnerCourseRecord } from '~/graphql/hooks/dashboards/query/useLearnerCourses'

/** How far one learner is with a course, which opens into its lessons. */
export const LearnerCourse = ({ course }: { course: LearnerCourseRecord }) => (
  <CourseProgressListItem
    course={course}
    labelId="complete_lessons_desc"
    totalKey="typeSpecificProps.totalLessons"
    completedKey="typeSpecificProps.lessonsCompleted"
    clickable={false}
    border
    showFooter
    footer={{
      showLabel: <Translate id="show_lessons" />,
      hideLabel: <Translate id="hide_lessons" />,
      // The lessons come with the course record, so opening needs no read. Without
      // typeSpecificProps the spread adds no props.
      children: () => <Lessons {...course.typeSpecificProps?.lessons} />,
    }}
  />
)
