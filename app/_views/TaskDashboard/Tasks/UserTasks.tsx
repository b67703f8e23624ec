import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { TaskListItem } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import type { TeamMember } from '~/graphql/hooks/dashboards/query/useMyTeamUsers'
import { useTasksAssignedToUser } from '~/graphql/hooks/dashboards/query/useTasksAssignedToUser'

const filterString = 'completeness=all&sort=due_date_asc&offset=0&debug=1'

const Place = styled('div')({ padding: '0.5rem' })

interface UserTasksProps {
  /** They are read anew at each opening. */
  opened: boolean
  user: Pick<TeamMember, 'id' | 'typeSpecificProps'>
  /** When a task that was opened has been closed again: the row counts those that are done. */
  onClose: () => void
}

/** All tasks of a member, in the footer of their row. */
export function UserTasks({ opened, user: { id: userId, typeSpecificProps }, onClose }: UserTasksProps) {
  const { getTasksAssignedToUser, data, fetchMoreTasks, ...list } = useTasksAssignedToUser()
  useEffect(() => {
    if (opened) getTasksAssignedToUser({ userId, filterString }).catch(() => {}) // the list tells of it
  }, [opened, userId, getTasksAssignedToUser])
  // One that was deleted where it was opened has to go by itself: closing it reads nothing anew.
  const tasks = data?.filter(({ deleted }) => !deleted)
  return (
    <Place>
      <PagedList
        {...list}
        entries={tasks}
        fetchMore={fetchMoreTasks}
        moreId="load_more_tasks"
        loadingId="loading_tasks"
        expected={typeSpecificProps?.task?.total ?? 0}
        whenEmpty={<NoItemsInList labelId="no_content_task_dashboard" />}
      >
        {tasks?.map((task) => (
          <div key={task.id}>
            <TaskListItem {...task} onClose={onClose} />
          </div>
        ))}
      </PagedList>
    </Place>
  )
}
