import { useCallback } from 'react'
import { GET_TASKS_ASSIGNED_TO_ME } from '~/graphql/gql/src/dashboards/query/getTasksAssignedToMe'
import type { PagedFetchPolicy } from '~/graphql/polyfill/usePagedQuery'
import { useTaskList } from './useTaskList'

export function useTasksAssignedToMe(fetchPolicy?: PagedFetchPolicy) {
  const { getTasks, ...rest } = useTaskList(GET_TASKS_ASSIGNED_TO_ME, fetchPolicy)
  const getTasksAssignedToMe = useCallback((filterString: string) => getTasks({ filterString }), [getTasks])
  return { ...rest, getTasksAssignedToMe }
}
