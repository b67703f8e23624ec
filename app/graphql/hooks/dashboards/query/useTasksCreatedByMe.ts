import { useCallback } from 'react'
import { GET_TASKS_CREATED_BY_ME } from '~/graphql/gql/src/dashboards/query/getTasksCreatedByMe'
import type { PagedFetchPolicy } from '~/graphql/polyfill/usePagedQuery'
import { useTaskList } from './useTaskList'

export function useTasksCreatedByMe(fetchPolicy?: PagedFetchPolicy) {
  const { getTasks, ...rest } = useTaskList(GET_TASKS_CREATED_BY_ME, fetchPolicy)
  const getTasksCreatedByMe = useCallback((filterString: string) => getTasks({ filterString }), [getTasks])
  return { ...rest, getTasksCreatedByMe }
}
