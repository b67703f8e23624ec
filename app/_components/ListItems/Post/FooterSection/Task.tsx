/*
 * Shows the status of a task and its due date, marked when the task is late.
 */
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { Translate } from '~/_translate/Translate'
import { Overdue, useIsOverdue } from './Overdue'
import { PostItemStatus } from './PostItemStatus'
import { Chip, Status } from './parts'
import type { SectionProps } from './SectionProps'

export function Task({ status, dueDate }: SectionProps) {
  const date = useFormatTimestamp(dueDate, 'MMMM D')
  const text = <Translate id="due_date" defaultText="Due %{date}" extraProps={{ date }} />
  // `useIsOverdue` is a hook and stands first for that reason: behind the comparison it would be
  // skipped for completed tasks, and the order of hooks would change with the status.
  const isLate = useIsOverdue(dueDate) && status !== PostItemStatus.completed
  return (
    <>
      <Status>{status}</Status>
      {date && <Chip>{isLate ? <Overdue>{text}</Overdue> : text}</Chip>}
    </>
  )
}
