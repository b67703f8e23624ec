import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { useRoomTaskDashboardContext } from '../Context/RoomTaskDashboardContext'
import { DEFAULT_INITIAL_STATE } from '../Context/roomTaskState'

/** Says what is missing: that nothing was found only to those who have looked for something. */
export function NoTasks() {
  const { status, priority, folder, searchValue } = useRoomTaskDashboardContext()
  const isOfOpenTasks = status === DEFAULT_INITIAL_STATE.status
  const isFiltered = searchValue || priority !== 'all' || folder !== 'all' || (status !== 'all' && !isOfOpenTasks)
  if (isFiltered) return <NoItemsInList />
  return <NoItemsInList labelId={isOfOpenTasks ? 'no_open_tasks' : 'no_content_task_dashboard'} />
}
