import { useSettled } from 'kits/react-tools/useSettled'
import { createContext, type ReactNode, useContext, useState } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { getFilterString } from './getFilterString'
import { DEFAULT_INITIAL_STATE as initial } from './taskDashboardState'
import { PriorityOptions, SortOptions, StatusOptions } from './taskOptions'
import { useDashboardByToggleType } from './useDashboardByToggleType'

function useTaskDashboardState() {
  const [taskToggleType, onSetTaskType] = useState(initial.taskToggleType)
  const [status, onSetStatus] = useState(initial.status)
  const [priority, onSetPriority] = useState(initial.priority)
  const [sort, onSetSort] = useState(initial.sort)
  const [onlyMyTeam, setOnlyMyTeam] = useState(initial.onlyMyTeam)
  const [searchValue, onSearchValue] = useState(initial.searchValue)
  const [selectedFields, onFieldsChange] = useState(initial.selectedFields)
  const [searchValues, onSearchValuesChange] = useState(initial.searchValues)

  const settledValues = useSettled(searchValues, 800)
  const filters = { taskToggleType, status, priority, sort, onlyMyTeam, searchValue, searchValues: settledValues }
  const filterString = getFilterString(filters)
  const { fetchMore: onFetchMore, ...list } = useDashboardByToggleType({ taskToggleType, filterString })
  return {
    ...list,
    onFetchMore,
    /** What narrows the list. Its order doesn't. */
    filter: getFilterString({ ...filters, sort: initial.sort }),
    taskToggleType,
    onSetTaskType,
    statusOptions: StatusOptions,
    statusValue: status,
    onSetStatus,
    priorityOptions: PriorityOptions,
    priorityValue: priority,
    onSetPriority,
    sortOptions: SortOptions,
    sortValue: sort,
    onSetSort,
    onlyMyTeam,
    onSetOnlyMyTeam: () => setOnlyMyTeam(!onlyMyTeam),
    searchValue,
    onSearchValue,
    selectedFields,
    selectedFilterFieldsCount: selectedFields.length,
    onFieldsChange,
    searchValues,
    onSearchValuesChange,
  }
}

const TaskDashboardContext = createContext<ReturnType<typeof useTaskDashboardState> | null>(null)

/** Only for what stands within the screen or its dialogs. */
export const useTaskDashboardContext = () => useContext(TaskDashboardContext)!

export const TaskDashboardContextProvider = ({ children }: { children: ReactNode }) => (
  <TaskDashboardContext value={useTaskDashboardState()}>{children}</TaskDashboardContext>
)

export const withTaskDashboardContextProvider = withProviderAroundModals(TaskDashboardContextProvider)
