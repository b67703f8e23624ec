/*
 * Draws one row of whichever task list is chosen. A type guard splits the two kinds of record: a
 * member gets progress and a footer that unfolds into UserTasks, anything else is drawn as a task.
 * Both branches hand readAgain on, so a closed task can have the list read anew.
 */
import { memo } from 'react'
import {
  TaskListItem,
  UserProgressListItem,
} from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import type { TeamMember } from '~/graphql/hooks/dashboards/query/useMyTeamUsers'
import type { TaskRecord } from '~/graphql/hooks/dashboards/query/useTaskList'
import { UserTasks } from './UserTasks'

interface ListItemProps {
  row: TaskRecord | TeamMember
  /** Reads the list anew. */
  readAgain: () => void
}

/**
 * A row without typeSpecificProps fails this check and is drawn as a task.
 */
const isMember = (row: ListItemProps['row']): row is TeamMember => row.typeSpecificProps?.listItemType === 'user'

/** A task, or a member with the tasks that are theirs. */
export const ListItem = memo(function ListItem({ row, readAgain }: ListItemProps) {
  // memo skips this render while row and readAgain keep their identity; Tasks keeps readAgain
  // stable with useCallback.
  return (
    <div>
      {isMember(row) ? (
        <UserProgressListItem
          user={row}
          progress={{ ...row.typeSpecificProps.task, labelId: 'smart_tasks_completed' }}
          showFooter
          footer={{
            showLabel: <Translate id="show_tasks" />,
            hideLabel: <Translate id="hide_tasks" />,
            children: (opened) => <UserTasks opened={opened} user={row} readAgain={readAgain} />,
          }}
        />
      ) : (
        <TaskListItem {...row} onClose={readAgain} />
      )}
    </div>
  )
})
