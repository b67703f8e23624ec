import { useCallback } from 'react'
import { GET_MY_TEAM_TASKS } from '~/graphql/gql/src/dashboards/query/getMyTeamTasks'
import type { PagedFetchPolicy } from '~/graphql/polyfill/usePagedQuery'
import { useTaskList } from './useTaskList'

export function useMyTeamTasks(fetchPolicy?: PagedFetchPolicy) {
  const { getTasks, ...rest } = useTaskList(GET_MY_TEAM_TASKS, fetchPolicy)
  const getMyTeamTasks = useCallback((filterString: string) => getTasks({ filterString }), [getTasks])
  return { ...rest, getMyTeamTasks }
}
