import { createFieldReducer } from 'kits/react-tools/createFieldReducer'
import { createContext, type ReactNode, useCallback, useContext, useReducer } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useReadWithPosts } from '~/_views/RoomViews/DashbboardPages/Pages/shared/useReadWithPosts'
import {
  type PolicyCompletenessType,
  type PolicyFilters,
  usePolicyDashboard,
} from '~/graphql/hooks/dashboards/query/usePolicyDashboard'

const DEFAULT_INITIAL_STATE: PolicyFilters = { completeness: 'all', searchValue: '' }
const reducer = createFieldReducer<PolicyFilters>()({
  setCompleteness: 'completeness',
  setSearchValue: 'searchValue',
})

function usePolicyDashboardState() {
  const { roomId } = useRoomPostListContext()
  const [filters, dispatch] = useReducer(reducer, DEFAULT_INITIAL_STATE)
  const { getPolicyDashboard, data, ...list } = usePolicyDashboard({ roomId })
  const { loading, error, refetch } = list
  const ask = useCallback(() => getPolicyDashboard(filters), [getPolicyDashboard, filters])
  const reloads = useReadWithPosts(roomId, ask, refetch)
  return {
    roomId,
    filters,
    /** Grows with the room's posts, of which one may be a policy. */
    reloads,
    users: data.users,
    list,
    /** They come with the list, which tells of a failure once they are held. */
    totals: { data: data.progress, loading, error: data.progress ? undefined : error, refetch },
    onSetCompleteness: (completeness: PolicyCompletenessType) => dispatch({ type: 'setCompleteness', completeness }),
    onSetSearchValue: (searchValue: string) => dispatch({ type: 'setSearchValue', searchValue }),
  }
}

const PolicyDashboardContext = createContext<ReturnType<typeof usePolicyDashboardState> | null>(null)

/** Only for what stands within the page or its dialogs. */
export const usePolicyDashboardContext = () => useContext(PolicyDashboardContext)!

export const PolicyDashboardContextProvider = ({ children }: { children: ReactNode }) => (
  <PolicyDashboardContext value={usePolicyDashboardState()}>{children}</PolicyDashboardContext>
)

export const withPolicyDashboardContextProvider = withProviderAroundModals(PolicyDashboardContextProvider)
