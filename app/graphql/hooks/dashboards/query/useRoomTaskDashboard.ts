/*
 * Asks for a room's tasks by filter text and pairs the posts with the room's progress.
 */
import { useCallback } from 'react'
import { GET_ROOM_TASK_DASHBOARD } from '~/graphql/gql/src/dashboards/query/getRoomTaskDashboard'
import { useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'

/** The tasks of a room, and how many of all are done. */
export function useRoomTaskDashboard({ roomId }: { roomId: string }) {
  const [ask, { answer, previousAnswer, fetchMore, ...rest }] = useLazyPagedQuery(GET_ROOM_TASK_DASHBOARD, {
    list: 'posts',
  })
  const getRoomTaskDashboard = useCallback(
    (filterString: string) => ask({ roomId: Number.parseInt(roomId, 10), filterString }),
    [ask, roomId],
  )
  // While a new filter opens without an answer, the former progress stays in place. Without an
  // answer and with nothing opening, there is none.
  const counted = answer ?? (rest.isOpening ? previousAnswer : undefined)
  return {
    ...rest,
    getRoomTaskDashboard,
    fetchMoreTasks: fetchMore,
    data: { posts: answer?.posts ?? undefined, progress: counted?.progress ?? undefined },
  }
}
