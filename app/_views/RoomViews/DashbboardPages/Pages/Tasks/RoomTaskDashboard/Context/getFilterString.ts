import type { RoomTaskDashboardState } from './roomTaskState'

/** What the server filters the tasks by. It takes each text, order included, for a list of its own. */
export function getFilterString(state: RoomTaskDashboardState, userId: number) {
  const { taskToggleType, status, priority, folder, sort, searchValue } = state
  const filters = new URLSearchParams()
  if (taskToggleType === 'mine') filters.append('assigned_to', `${userId}`)
  if (status !== 'all') filters.append('done', status)
  if (priority !== 'all') filters.append('priority', priority)
  if (folder !== 'all') filters.append('folder_id_i', folder)
  if (sort) filters.append('adv_custom_sort', sort)
  if (searchValue) filters.append('q', searchValue)
  return `${filters}`
}
