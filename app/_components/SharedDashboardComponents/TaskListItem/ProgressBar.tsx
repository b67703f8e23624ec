import { ProgressBar as Bar } from '~/_components/ProgressBar/ProgressBar'
import type { TaskListItemProps } from './TaskListItem'

/** How many of those who have the task have done it. */
export function ProgressBar({ typeSpecificProps }: Pick<TaskListItemProps, 'typeSpecificProps'>) {
  const { completed = 0, assigned = 0 } = typeSpecificProps?.progress ?? {}
  return <Bar completed={completed} total={assigned} labelId="smart_completed" />
}
