import { faCircleExclamation } from '@fortawesome/free-solid-svg-icons/faCircleExclamation'
import dayjs from 'dayjs'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { PostItemStatus } from '~/_components/ListItems/Post/FooterSection/PostItemStatus'
import { formatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { useTranslate } from '~/_translate/useTranslate'
import { SmallIcon } from './SmallIcon'
import type { TaskListItemProps } from './TaskListItem'

const Late = styled('span')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.25rem',
  color: readableInk(theme.color.errorColor || theme.color.primary, theme),
}))
const LateMark = () => (
  <SmallIcon icon={faCircleExclamation} label={useTranslate({ id: 'overdue', defaultText: 'Overdue' })} />
)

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
  const isLate = !!dueDate && dayjs.unix(dueDate).isBefore(dayjs(), 'day') && !isDone(task)
  if (!isLate) return <span>{date}</span>
  return (
    <Late>
      <LateMark />
      {date}
    </Late>
  )
}
