/*
 * Draws a task as a row that opens it in a dialog: its place, title and state, then the due date,
 * priority and assignees. The row and its parts read the same optional `form`, each part being
 * handed the whole task and picking what it needs.
 */
import { startCase } from 'es-toolkit/string'
import { decodeReferences } from 'kits/content/decodeReferences'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'
import { GenericLinkBase } from '~/_components/ListItems/Base/GenericLinkBase'
import { Texts, Title } from '~/_components/ListItems/Base/rowParts'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { TaskRecord } from '~/graphql/hooks/dashboards/query/useTaskList'
import { AssignedTo } from './AssignedTo'
import { DueDate } from './DueDate'
import { StatusMap } from './StatusMap'

const Content = styled(Texts)(({ theme }) => ({
  gap: '0.25rem',
  padding: '0.5rem 0',
  '& > .row-hint': { color: theme.color.neutral[500] },
}))
const Place = styled(T7)({ overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' })
/** The same columns in all rows, whatever a task lacks. */
const Details = styled(T7)({
  display: 'grid',
  gridTemplateColumns: 'minmax(5.5rem, 1fr) auto minmax(0, 1fr)',
  gap: '0.5rem',
})

export interface TaskListItemProps
  extends Pick<TaskRecord, 'id' | 'content' | 'typeSpecificProps' | 'room' | 'folder'> {
  /** When the task that was opened has been closed again. */
  onClose?: () => void
}

/** A task, which opens over the list. */
export const TaskListItem = memo(function TaskListItem({ onClose, ...task }: TaskListItemProps) {
  // `onClose` has been taken out, so the parts below don't receive it. The memo compares props
  // shallowly: a new function for it at each render of the list would draw the row again.
  const { id, content, room, folder } = task
  // A priority of `very_high` is shown as "Very High". Without one its span stays, empty, so that
  // the assignees keep the third column.
  const { priority, done } = content?.form ?? {}
  const { openModal } = useModal()
  const row = usePassedFocus() // a task that was completed leaves the list soon after
  // The presence of the field decides, not its value: `done: {}` picks the badge, which then hides
  // itself, while a form without `done` gets the progress bar.
  const StatusPart = StatusMap[done ? 'task' : 'groupTask']
  return (
    <GenericLinkBase
      ref={row}
      padded
      onClick={() => openModal(ModalTypes.viewPost, { noPadding: true }, { postId: id, onClose })}
    >
      <Content>
        <Place className="row-hint">{[room?.name, folder?.name].filter(Boolean).join(' > ')}</Place>
        <Title className="row-title">{decodeReferences(content?.title ?? '')}</Title>
        <StatusPart {...task} />
        <Details className="row-hint">
          <DueDate {...task} />
          <span>{startCase(priority?.value ?? '')}</span>
          <AssignedTo {...task} />
        </Details>
      </Content>
    </GenericLinkBase>
  )
})
