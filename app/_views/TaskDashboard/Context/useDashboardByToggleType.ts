import { useLayoutEffect, useState } from 'react'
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
  const question = `${taskToggleType} ${filterString}`
  const [asked, setAsked] = useState('')
  // Before anything is painted: what is held shows at once, and who comes back finds the screen scrolled as it was left.
  useLayoutEffect(() => {
    setAsked(question)
    ask(filterString).catch(() => {}) // the list tells of it
  }, [ask, filterString, question])

  const { fetchMoreTasks: fetchMore, ...list } = { assignedToMe, createdByMe, myTeamByTask, myTeamByMember }[
    taskToggleType
  ]
  // Until then the list still tells of its last visit, whose failure would be told of once more.
  const isAsked = asked === question
  return { ...list, fetchMore, ...(!isAsked && { data: undefined, error: undefined, loading: true, isOpening: true }) }
}
