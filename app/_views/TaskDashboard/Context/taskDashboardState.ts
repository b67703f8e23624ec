import type { ProfileFieldOption } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import { enumeration } from '~/types/enumeration'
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

export const TaskDashboardActionType = enumeration(
  'setTaskType',
  'setStatus',
  'setPriority',
  'setSort',
  'setSearchValue',
  'onUpdateFields',
  'onSearchValuesChange',
  'onSetOnlyMyTeam',
)

type Change<Type, Field extends keyof TaskDashboardState> = { type: Type } & Pick<TaskDashboardState, Field>
type TaskDashboardAction =
  | Change<'setTaskType', 'taskToggleType'>
  | Change<'setStatus', 'status'>
  | { type: 'setPriority'; priorty: string }
  | Change<'setSort', 'sort'>
  | Change<'setSearchValue', 'searchValue'>
  | Change<'onUpdateFields', 'selectedFields'>
  | Change<'onSearchValuesChange', 'searchValues'>
  | { type: 'onSetOnlyMyTeam' }

export function reducer(state: TaskDashboardState, action: TaskDashboardAction): TaskDashboardState {
  switch (action.type) {
    case TaskDashboardActionType.setTaskType:
      return { ...state, taskToggleType: action.taskToggleType }
    case TaskDashboardActionType.setStatus:
      return { ...state, status: action.status }
    case TaskDashboardActionType.setPriority:
      return { ...state, priority: action.priorty }
    case TaskDashboardActionType.setSort:
      return { ...state, sort: action.sort }
    case TaskDashboardActionType.setSearchValue:
      return { ...state, searchValue: action.searchValue }
    case TaskDashboardActionType.onUpdateFields:
      return { ...state, selectedFields: action.selectedFields }
    case TaskDashboardActionType.onSearchValuesChange:
      return { ...state, searchValues: action.searchValues }
    case TaskDashboardActionType.onSetOnlyMyTeam:
      return { ...state, onlyMyTeam: !state.onlyMyTeam }
    default:
      throw new Error(`The tasks know no action "${(action as TaskDashboardAction).type}"`)
  }
}
