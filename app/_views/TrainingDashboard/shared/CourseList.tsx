/*
 * Draws a paged list of courses with their progress. Paging and the choice of empty text are left
 * to TrainingList.
 */
import type { ComponentProps } from 'react'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { CourseProgressListItem } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { TrainingList, type TrainingListProps } from './TrainingList'

/**
 * Derived from the row component, so its props and these stay in step.
 */
type RowProps = ComponentProps<typeof CourseProgressListItem>
/**
 * Whatever is added here besides list and filters is passed on to each row.
 */
interface CourseListProps
  extends Pick<TrainingListProps<RowProps['course']>, 'list' | 'filters'>,
    Pick<RowProps, 'labelId' | 'totalKey' | 'completedKey'> {}

/** Courses, each with how far it is, told by the figures that the keys name. */
export const CourseList = ({ list, filters, ...progress }: CourseListProps) => (
  <TrainingList
    list={list}
    filters={filters}
    whenEmpty={<NoItemsInList labelId="no_courses" defaultText="No courses yet" />}
  >
    {(course) => <CourseProgressListItem key={course.id} course={course} {...progress} />}
  </TrainingList>
)
