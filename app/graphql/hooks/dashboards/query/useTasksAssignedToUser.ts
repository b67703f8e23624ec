import { GET_TASKS_ASSIGNED_TO_USER } from '~/graphql/gql/src/dashboards/query/getTasksAssignedToUser'
import type { PagedFetchPolicy } from '~/graphql/polyfill/usePagedQuery'
import { useTaskList } from './useTaskList'

export function useTasksAssignedToUser(fetchPolicy?: PagedFetchPolicy) {
  const { getTasks: getTasksAssignedToUser, ...rest } = useTaskList(GET_TASKS_ASSIGNED_TO_USER, fetchPolicy)
  return { ...rest, getTasksAssignedToUser }
}
