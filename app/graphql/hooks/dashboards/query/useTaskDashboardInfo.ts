/*
 * Reads the choices of status, priority, folder and sorting for one room, from the cache first and
 * then from the server.
 */
import { useQuery } from '@apollo/client/react'
import { GET_TASK_DASHBOARD_INFO } from '~/graphql/gql/src/dashboards/query/getTaskDashboardInfo'

interface Option {
  label: string
  value: string
}
interface TaskDashboardInfo {
  statusOptions: Option[]
  priorityOptions: Option[]
  folderOptions: Option[]
  sortOptions: Option[]
}

/** What the tasks of a room can be filtered by. */
export function useTaskDashboardInfo({ roomId }: { roomId: string }) {
  const { data, loading, error, refetch } = useQuery(GET_TASK_DASHBOARD_INFO, {
    variables: { roomId: Number.parseInt(roomId, 10) },
    fetchPolicy: 'cache-and-network',
  })
  // The cast only names the shape for callers; nothing checks at run time that the answer has it.
  return { data: (data?.getTaskDashboardInfo ?? undefined) as TaskDashboardInfo | undefined, loading, error, refetch }
}
