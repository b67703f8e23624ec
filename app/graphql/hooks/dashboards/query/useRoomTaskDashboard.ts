import { useCallback } from 'react'
import { GET_ROOM_TASK_DASHBOARD } from '~/graphql/gql/src/dashboards/query/getRoomTaskDashboard'
import { type PagedFetchPolicy, useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'

interface RoomTaskDashboardOptions {
  roomId: string
  fetchPolicy?: PagedFetchPolicy
}

/** The tasks of a room, and how many of all are done. */
export function useRoomTaskDashboard({ roomId, fetchPolicy = 'cache-and-network' }: RoomTaskDashboardOptions) {
  const [ask, { answer, fetchMore: fetchMoreTasks, ...rest }] = useLazyPagedQuery(GET_ROOM_TASK_DASHBOARD, {
    list: 'posts',
    fetchPolicy,
  })
  const getRoomTaskDashboard = useCallback(
    (filterString: string) => ask({ roomId: Number.parseInt(roomId, 10), filterString }),
    [ask, roomId],
  )
  return {
    ...rest,
    getRoomTaskDashboard,
    fetchMoreTasks,
    data: { posts: answer?.posts ?? undefined, progress: answer?.progress ?? undefined },
  }
}
