import { decodeReferences } from 'kits/content/decodeReferences'
import { styled, T6, T7 } from 'kits/settings-theme/themeIndex'
import { GenericLinkBase } from '~/_components/ListItems/Base/GenericLinkBase'
import { Column, Title } from '~/_components/ListItems/Base/rowParts'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import type { TaskRecord } from '~/graphql/hooks/dashboards/query/useTaskList'
import { AssignedTo } from './AssignedTo'
import { StatusMap } from './StatusMap'

const Line = styled(T7)({ display: 'flex', justifyContent: 'space-between', gap: '0.5rem', width: '100%' })

export interface TaskListItemProps
  extends Pick<TaskRecord, 'id' | 'content' | 'typeSpecificProps' | 'room' | 'folder'> {
  /** When the task that was opened has been closed again. */
  onClose?: () => void
}

/** A task, which opens over the list. */
export function TaskListItem({ onClose, ...task }: TaskListItemProps) {
  const { id, content, room, folder } = task
  const { priority, due_date, done } = content?.form ?? {}
  const { openModal } = useModal()
  const StatusPart = StatusMap[done ? 'task' : 'groupTask']
  const dueDate = useFormatTimestamp(due_date?.value, 'MM/DD/YYYY')
  return (
    <GenericLinkBase
      padded
      onClick={() => openModal(ModalTypes.viewPost, { noPadding: true }, { postId: id, onClose })}
    >
      <Column>
        <T6>
          {room?.name} &gt; {folder?.name}
        </T6>
        <Title>{decodeReferences(content?.title ?? '')}</Title>
        <StatusPart {...task} />
        <Line>
          <span>{dueDate}</span>
          <span>{priority?.value}</span>
          <AssignedTo {...task} />
        </Line>
      </Column>
    </GenericLinkBase>
  )
}
