/*
 * Runs the shared task list on the team's document, so paging, state and `data` all come from
 * `useTaskList`.
 */
import { useCallback } from 'react'
import { GET_MY_TEAM_TASKS } from '~/graphql/gql/src/dashboards/query/getMyTeamTasks'
import { useTaskList } from './useTaskList'

export function useMyTeamTasks() {
  const { getTasks, ...rest } = useTaskList(GET_MY_TEAM_TASKS)
  const getMyTeamTasks = useCallback((filterString: string) => getTasks({ filterString }), [getTasks])
  return { ...rest, getMyTeamTasks }
}
