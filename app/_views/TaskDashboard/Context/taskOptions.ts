/** The lists of the dashboard. */
export type TaskToggleType = 'assignedToMe' | 'myTeamByMember' | 'createdByMe' | 'myTeamByTask'

/** Whether "Only my team" narrows it. */
export const hasTeamFilter = (list: TaskToggleType) => list === 'createdByMe' || list === 'myTeamByTask'

export type TaskStatusType = 'all' | 'incomplete' | 'completed'

/** As the server names the orders. */
export const SortTypeMap = {
  dueDateAsc: 'due_date_asc',
  dueDateDesc: 'due_date_desc',
  recentAsc: 'creation_date_asc',
  recentDesc: 'creation_date_desc',
} as const
export type TaskSortType = keyof typeof SortTypeMap

export const StatusOptions: { label: string; value: TaskStatusType }[] = [
  { label: 'All', value: 'all' },
  { label: 'Incomplete', value: 'incomplete' },
  { label: 'Completed', value: 'completed' },
]

/** Their values are what stands in the tasks. */
export const PriorityOptions = [
  { label: 'All', value: 'all' },
  { label: 'High', value: 'High' },
  { label: 'Medium', value: 'Medium' },
  { label: 'Low', value: 'Low' },
]

export const SortOptions: { label: string; value: TaskSortType }[] = [
  { label: 'Due date (earliest to latest)', value: 'dueDateAsc' },
  { label: 'Due date (latest to earliest)', value: 'dueDateDesc' },
  { label: 'Recent activity (earliest to latest)', value: 'recentAsc' },
  { label: 'Recent activity (latest to earliest)', value: 'recentDesc' },
]
