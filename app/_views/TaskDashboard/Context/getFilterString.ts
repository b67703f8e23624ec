import type { TaskDashboardState } from './taskDashboardState'
import { hasTeamFilter, SortTypeMap } from './taskOptions'

/** What the server filters the chosen list by. It takes each text, order included, for a list of its own. */
export function getFilterString(state: Omit<TaskDashboardState, 'selectedFields'>) {
  const { taskToggleType, status, priority, sort, onlyMyTeam, searchValue, searchValues } = state
  const isOfMembers = taskToggleType === 'myTeamByMember'
  const filters = new URLSearchParams(
    isOfMembers ? 'type_of_member=both&completeness=all&sort=due_date_asc&debug=1' : '',
  )
  if (isOfMembers) {
    for (const [name, text] of Object.entries(searchValues)) filters.append(name, text)
  } else {
    if (status !== 'all') filters.append('completeness', status)
    if (priority !== 'all') filters.append('priority', priority)
    filters.append('sort', SortTypeMap[sort])
    if (onlyMyTeam && hasTeamFilter(taskToggleType)) filters.append('only_my_team', '1')
  }
  if (searchValue) filters.append('q', searchValue)
  return `${filters}`
}
