import type { ProfileFieldOption } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import type { TaskSortType, TaskStatusType, TaskToggleType } from './taskOptions'

export interface TaskDashboardState {
  taskToggleType: TaskToggleType
  status: TaskStatusType
  priority: string
  sort: TaskSortType
  searchValue: string
  /** The fields of the profile that members are filtered by, in the order chosen. */
  selectedFields: ProfileFieldOption[]
  /** What is searched for in them, by the field's name. */
  searchValues: Record<string, string>
  onlyMyTeam: boolean
}

export const DEFAULT_INITIAL_STATE: TaskDashboardState = {
  taskToggleType: 'assignedToMe',
  status: 'incomplete',
  priority: 'all',
  sort: 'dueDateAsc',
  searchValue: '',
  selectedFields: [],
  searchValues: {},
  onlyMyTeam: true,
}
