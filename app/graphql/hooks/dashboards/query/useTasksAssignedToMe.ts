/*
 * Asks for the member's assigned tasks through `useTaskList`.
 */
import { useCallback } from 'react'
import { GET_TASKS_ASSIGNED_TO_ME } from '~/graphql/gql/src/dashboards/query/getTasksAssignedToMe'
import { useTaskList } from './useTaskList'

export function useTasksAssignedToMe() {
  const { getTasks, ...rest } = useTaskList(GET_TASKS_ASSIGNED_TO_ME)
  // Stays the same function as long as `getTasks` does, so effects can depend on it.
  const getTasksAssignedToMe = useCallback((filterString: string) => getTasks({ filterString }), [getTasks])
  return { ...rest, getTasksAssignedToMe }
}
