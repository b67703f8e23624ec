import { Overdue, useIsOverdue } from '~/_components/ListItems/Post/FooterSection/Overdue'
import { PostItemStatus } from '~/_components/ListItems/Post/FooterSection/PostItemStatus'
import { formatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import type { TaskListItemProps } from './TaskListItem'

type Task = Pick<TaskListItemProps, 'content' | 'typeSpecificProps'>

/** As the row says it, by the member, or by everybody. */
function isDone({ content, typeSpecificProps }: Task) {
  const { status, progress } = typeSpecificProps ?? {}
  const isCompleted = [status, content?.form?.done?.value].includes(PostItemStatus.completed)
  return isCompleted || (!!progress?.assigned && progress.completed === progress.assigned)
}

/** Stands out once the day has passed and the task is still open. */
export function DueDate(task: Task) {
  const dueDate = task.content?.form?.due_date?.value
  const date = formatTimestamp(dueDate, 'MM/DD/YYYY')
  const isOverdue = useIsOverdue(dueDate)
  return isOverdue && !isDone(task) ? <Overdue>{date}</Overdue> : <span>{date}</span>
}
