import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { PostItemStatus } from '~/_components/ListItems/Post/FooterSection/PostItemStatus'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { TaskListItem, useFreshList } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import type { TeamMember } from '~/graphql/hooks/dashboards/query/useMyTeamUsers'
import type { TaskRecord } from '~/graphql/hooks/dashboards/query/useTaskList'
import { useTasksAssignedToUser } from '~/graphql/hooks/dashboards/query/useTasksAssignedToUser'

const filterString = 'completeness=all&sort=due_date_asc&offset=0&debug=1'

/** Of a task that several have, only how many have done it is known. */
function isCompleted({ content, typeSpecificProps }: TaskRecord) {
  const { done } = content?.form ?? {}
  if (done) return done.value === PostItemStatus.completed
  const { completed = 0, assigned = 0 } = typeSpecificProps?.progress ?? {}
  return completed > 0 && completed < assigned ? undefined : completed > 0
}

const Place = styled('div')({ padding: '0.5rem' })

interface UserTasksProps {
  /** They are read anew at each opening. */
  opened: boolean
  user: Pick<TeamMember, 'id' | 'typeSpecificProps'>
  /** Reads the list of members anew, whose rows count the tasks that are done. */
  readAgain: () => void
}

/** All tasks of a member, in the footer of their row. */
export function UserTasks({ opened, user: { id: userId, typeSpecificProps }, readAgain }: UserTasksProps) {
  const { getTasksAssignedToUser, data, fetchMoreTasks, ...list } = useTasksAssignedToUser()
  useEffect(() => {
    if (opened) getTasksAssignedToUser({ userId, filterString }).catch(() => {}) // the list tells of it
  }, [opened, userId, getTasksAssignedToUser])
  // One that was deleted where it was opened has to go by itself: closing it reads nothing anew.
  const tasks = data?.filter(({ deleted }) => !deleted)
  const { total = 0, completed = 0 } = typeSpecificProps?.task ?? {}
  useFreshList({
    total,
    completed,
    entries: list.loading || list.hasMore ? undefined : tasks,
    isCompleted,
    refetchHeld: async () => readAgain(),
  })
  return (
    <Place>
      <PagedList
        {...list}
        entries={tasks}
        fetchMore={fetchMoreTasks}
        moreId="load_more_tasks"
        loadingId="loading"
        expected={total}
        whenEmpty={<NoItemsInList labelId="no_content_task_dashboard" />}
      >
        {tasks?.map((task) => (
          <div key={task.id}>
            <TaskListItem {...task} onClose={readAgain} />
          </div>
        ))}
      </PagedList>
    </Place>
  )
}
