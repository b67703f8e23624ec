import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { useTaskDashboardContext } from '../Context/TaskDashboardContext'

/** Says what is missing: that nothing was found only to those who have looked for something. */
export function NoTasks() {
  const { taskToggleType, searchValue, searchValues, statusValue, priorityValue } = useTaskDashboardContext()
  const isOfMembers = taskToggleType === 'myTeamByMember'
  const isFiltered = isOfMembers
    ? Object.values(searchValues).some(Boolean)
    : priorityValue !== 'all' || statusValue === 'completed'
  if (searchValue || isFiltered) return <NoItemsInList />
  if (isOfMembers) return <NoItemsInList labelId="no_team_members" />
  return <NoItemsInList labelId={statusValue === 'incomplete' ? 'no_open_tasks' : 'no_content_task_dashboard'} />
}
