/*
 * Holds what the task page is narrowed to and reads the tasks for it, so that the toggle, the
 * filters, the progress and the list share one state. A setter changes the state, the state
 * becomes a filter string, and a new string makes a new `ask`, which goes to `useReadWithPosts`
 * together with the list.
 */
import { createContext, type ReactNode, useCallback, useContext, useState } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useReadWithPosts } from '~/_views/RoomViews/DashbboardPages/Pages/shared/useReadWithPosts'
import { useRoomTaskDashboard } from '~/graphql/hooks/dashboards/query/useRoomTaskDashboard'
import { useTaskDashboardInfo } from '~/graphql/hooks/dashboards/query/useTaskDashboardInfo'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { getFilterString } from './getFilterString'
import { DEFAULT_INITIAL_STATE as initial } from './roomTaskState'

function useRoomTaskDashboardState() {
  const { roomId } = useRoomPostListContext()
  const [taskToggleType, onSetTaskType] = useState(initial.taskToggleType)
  const [status, onSetStatus] = useState(initial.status)
  const [priority, onSetPriority] = useState(initial.priority)
  const [folder, onSetFolder] = useState(initial.folder)
  const [sort, onSetSort] = useState(initial.sort)
  const [searchValue, onSearchValue] = useState(initial.searchValue)
  const filters = { taskToggleType, status, priority, folder, sort, searchValue }

  const userId = useUser().data?.id
  // Stays undefined until the user's id is known, as "mine" is sent as that id. The wait holds for
  // "all" too.
  const filterString = userId === undefined ? undefined : getFilterString(filters, userId)
  const { getRoomTaskDashboard, data, fetchMoreTasks, ...list } = useRoomTaskDashboard({ roomId })
  // Changes only with the string or the reader, so other renders hand on the same function.
  // Without a string it resolves to false and sends nothing.
  const ask = useCallback(
    async () => filterString !== undefined && getRoomTaskDashboard(filterString),
    [getRoomTaskDashboard, filterString],
  )
  useReadWithPosts(roomId, ask, list)

  // What is left of the query, such as `isOpening` and `refetchHeld`, passes through under its own
  // name.
  return {
    ...list,
    ...filters,
    onSetTaskType,
    onSetStatus,
    onSetPriority,
    onSetFolder,
    onSetSort,
    onSearchValue,
    posts: data.posts,
    progress: data.progress,
    onFetchMore: fetchMoreTasks,
    options: useTaskDashboardInfo({ roomId }),
  }
}

/**
 * Null outside the provider. The `!` in the hook below checks nothing at run time, so taking a
 * field there throws.
 */
const RoomTaskDashboardContext = createContext<ReturnType<typeof useRoomTaskDashboardState> | null>(null)

/** Only for what stands within the page or its dialogs. */
export const useRoomTaskDashboardContext = () => useContext(RoomTaskDashboardContext)!

export const RoomTaskDashboardContextProvider = ({ children }: { children: ReactNode }) => (
  <RoomTaskDashboardContext value={useRoomTaskDashboardState()}>{children}</RoomTaskDashboardContext>
)

export const withRoomTaskDashboarContextdProvider = withProviderAroundModals(RoomTaskDashboardContextProvider)
