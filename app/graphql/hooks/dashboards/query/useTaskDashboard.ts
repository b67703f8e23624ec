/*
 * Serves several task lists through one query, told apart by `type`, which goes along with room
 * and user in each request.
 */
import { useCallback } from 'react'
import type { TaskDashboardType } from '~/graphql/gql/generated'
import { GET_TASK_DASHBOARD } from '~/graphql/gql/src/dashboards/query/getTaskDashboard'
import { useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'

interface TaskDashboardOptions {
  type: TaskDashboardType
  roomId?: string
  userId?: number
}

/** Any of the lists of tasks, by its type: `data.posts`, with what the server tells beside them. */
export function useTaskDashboard({ type, roomId = '0', userId = 0 }: TaskDashboardOptions) {
  const [ask, { answer, fetchMore: fetchMoreTasks, ...rest }] = useLazyPagedQuery(GET_TASK_DASHBOARD, {
    list: 'taskDashboard',
  })
  // Without a room the default "0" is sent as 0. A new type, room or user yields a new function,
  // so an effect that depends on it asks again.
  const getTaskDashboard = useCallback(
    (filterString: string) => ask({ type, roomId: Number.parseInt(roomId, 10), userId, filterString }),
    [ask, type, roomId, userId],
  )
  return { ...rest, getTaskDashboard, fetchMoreTasks, data: answer?.taskDashboard ?? undefined }
}
