import { useEffect } from 'react'
import { useMyTeamTasks } from '~/graphql/hooks/dashboards/query/useMyTeamTasks'
import { useMyTeamUsers } from '~/graphql/hooks/dashboards/query/useMyTeamUsers'
import { useTasksAssignedToMe } from '~/graphql/hooks/dashboards/query/useTasksAssignedToMe'
import { useTasksCreatedByMe } from '~/graphql/hooks/dashboards/query/useTasksCreatedByMe'
import type { TaskToggleType } from './taskOptions'

interface DashboardOptions {
  taskToggleType: TaskToggleType
  filterString: string
}

/** The chosen list, which is read anew whenever it is chosen or filtered. Nothing of the others shows, or holds it up. */
export function useDashboardByToggleType({ taskToggleType, filterString }: DashboardOptions) {
  const { getTasksAssignedToMe, ...assignedToMe } = useTasksAssignedToMe()
  const { getTasksCreatedByMe, ...createdByMe } = useTasksCreatedByMe()
  const { getMyTeamTasks, ...myTeamByTask } = useMyTeamTasks()
  const { getMyTeamUsers, fetchMoreUsers: fetchMoreTasks, ...members } = useMyTeamUsers()
  const myTeamByMember = { ...members, fetchMoreTasks }

  const ask = {
    assignedToMe: getTasksAssignedToMe,
    createdByMe: getTasksCreatedByMe,
    myTeamByTask: getMyTeamTasks,
    myTeamByMember: getMyTeamUsers,
  }[taskToggleType]
  useEffect(() => {
    ask(filterString).catch(() => {}) // the list tells of it
  }, [ask, filterString])

  const { fetchMoreTasks: fetchMore, ...list } = { assignedToMe, createdByMe, myTeamByTask, myTeamByMember }[
    taskToggleType
  ]
  return { ...list, fetchMore }
}
