/*
 * Asks for the tasks that the member has created, turning the plain filter text into the input
 * that `useTaskList` sends.
 */
import { useCallback } from 'react'
import { GET_TASKS_CREATED_BY_ME } from '~/graphql/gql/src/dashboards/query/getTasksCreatedByMe'
import { useTaskList } from './useTaskList'

export function useTasksCreatedByMe() {
  const { getTasks, ...rest } = useTaskList(GET_TASKS_CREATED_BY_ME)
  const getTasksCreatedByMe = useCallback((filterString: string) => getTasks({ filterString }), [getTasks])
  return { ...rest, getTasksCreatedByMe }
}
