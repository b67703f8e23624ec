import { useSettled } from 'kits/react-tools/useSettled'
import { createContext, type ReactNode, useContext, useMemo, useReducer } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { getFilterString } from './getFilterString'
import {
  DEFAULT_INITIAL_STATE,
  reducer,
  type TaskDashboardState,
  TaskDashboardActionType as Type,
} from './taskDashboardState'
import { PriorityOptions, SortOptions, StatusOptions } from './taskOptions'
import { useDashboardByToggleType } from './useDashboardByToggleType'

/** What the screen and its dialogs change. The filter dialog hands over by effects, so they have to stay the same. */
function useActions() {
  const [state, dispatch] = useReducer(reducer, DEFAULT_INITIAL_STATE)
  const actions = useMemo(
    () => ({
      onSetTaskType: (taskToggleType: TaskDashboardState['taskToggleType']) =>
        dispatch({ type: Type.setTaskType, taskToggleType }),
      onSetStatus: (status: TaskDashboardState['status']) => dispatch({ type: Type.setStatus, status }),
      onSetPriority: (priorty: string) => dispatch({ type: Type.setPriority, priorty }),
      onSetSort: (sort: TaskDashboardState['sort']) => dispatch({ type: Type.setSort, sort }),
      onSearchValue: (searchValue: string) => dispatch({ type: Type.setSearchValue, searchValue }),
      onSetOnlyMyTeam: () => dispatch({ type: Type.onSetOnlyMyTeam }),
      onFieldsChange: (selectedFields: TaskDashboardState['selectedFields']) =>
        dispatch({ type: Type.onUpdateFields, selectedFields }),
      onSearchValuesChange: (searchValues: TaskDashboardState['searchValues']) =>
        dispatch({ type: Type.onSearchValuesChange, searchValues }),
    }),
    [],
  )
  return [state, actions] as const
}

function useTaskDashboardState() {
  const [state, actions] = useActions()
  const { status, priority, sort, ...shown } = state
  const filterString = getFilterString({ ...state, searchValues: useSettled(state.searchValues, 800) })
  const { fetchMore: onFetchMore, ...list } = useDashboardByToggleType({ ...state, filterString })
  return {
    ...shown,
    ...list,
    onFetchMore,
    ...actions,
    filterString,
    statusOptions: StatusOptions,
    priorityOptions: PriorityOptions,
    sortOptions: SortOptions,
    statusValue: status,
    priorityValue: priority,
    sortValue: sort,
    selectedFilterFieldsCount: state.selectedFields.length,
  }
}

const TaskDashboardContext = createContext<ReturnType<typeof useTaskDashboardState> | null>(null)

/** Only for what stands within the screen or its dialogs. */
export const useTaskDashboardContext = () => useContext(TaskDashboardContext)!

export const TaskDashboardContextProvider = ({ children }: { children: ReactNode }) => (
  <TaskDashboardContext value={useTaskDashboardState()}>{children}</TaskDashboardContext>
)

export const withTaskDashboardContextProvider = withProviderAroundModals(TaskDashboardContextProvider)
