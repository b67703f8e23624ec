/*
 * Hands `getTasks` on unwrapped, so callers pass the whole input, not just a filter text.
 */
import { GET_TASKS_ASSIGNED_TO_USER } from '~/graphql/gql/src/dashboards/query/getTasksAssignedToUser'
import { useTaskList } from './useTaskList'

export function useTasksAssignedToUser() {
  const { getTasks: getTasksAssignedToUser, ...rest } = useTaskList(GET_TASKS_ASSIGNED_TO_USER)
  return { ...rest, getTasksAssignedToUser }
}
