import { createContext, type ReactNode, useCallback, useContext, useMemo, useReducer } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useReadWithPosts } from '~/_views/RoomViews/DashbboardPages/Pages/shared/useReadWithPosts'
import { useRoomTaskDashboard } from '~/graphql/hooks/dashboards/query/useRoomTaskDashboard'
import { useTaskDashboardInfo } from '~/graphql/hooks/dashboards/query/useTaskDashboardInfo'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { getFilterString } from './getFilterString'
import { DEFAULT_INITIAL_STATE, type RoomTaskToggleType, reducer } from './roomTaskState'

function useRoomTaskDashboardState() {
  const { roomId } = useRoomPostListContext()
  const [state, dispatch] = useReducer(reducer, DEFAULT_INITIAL_STATE)
  const userId = useUser().data?.id
  const filterString = userId === undefined ? undefined : getFilterString(state, userId)
  const { getRoomTaskDashboard, data, fetchMoreTasks, ...list } = useRoomTaskDashboard({ roomId })
  const ask = useCallback(
    async () => filterString !== undefined && getRoomTaskDashboard(filterString),
    [getRoomTaskDashboard, filterString],
  )
  useReadWithPosts(roomId, ask)

  const actions = useMemo(
    () => ({
      onSetTaskType: (taskToggleType: RoomTaskToggleType) => dispatch({ type: 'setTaskType', taskToggleType }),
      onSetStatus: (status: string) => dispatch({ type: 'setStatus', status }),
      onSetPriority: (priority: string) => dispatch({ type: 'setPriority', priority }),
      onSetFolder: (folder: string) => dispatch({ type: 'setFolder', folder }),
      onSetSort: (sort: string) => dispatch({ type: 'setSort', sort }),
      onSearchValue: (searchValue: string) => dispatch({ type: 'setSearchValue', searchValue }),
    }),
    [],
  )
  return {
    ...list,
    ...state,
    ...actions,
    posts: data.posts,
    progress: data.progress,
    onFetchMore: fetchMoreTasks,
    options: useTaskDashboardInfo({ roomId }),
  }
}

const RoomTaskDashboardContext = createContext<ReturnType<typeof useRoomTaskDashboardState> | null>(null)

/** Only for what stands within the page or its dialogs. */
export const useRoomTaskDashboardContext = () => useContext(RoomTaskDashboardContext)!

export const RoomTaskDashboardContextProvider = ({ children }: { children: ReactNode }) => (
  <RoomTaskDashboardContext value={useRoomTaskDashboardState()}>{children}</RoomTaskDashboardContext>
)

export const withRoomTaskDashboarContextdProvider = withProviderAroundModals(RoomTaskDashboardContextProvider)
