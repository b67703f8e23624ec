import { createContext, type ReactNode, useCallback, useContext, useState } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useReadWithPosts } from '~/_views/RoomViews/DashbboardPages/Pages/shared/useReadWithPosts'
import { type PolicyCompletenessType, usePolicyDashboard } from '~/graphql/hooks/dashboards/query/usePolicyDashboard'

function usePolicyDashboardState() {
  const { roomId } = useRoomPostListContext()
  const [completeness, onSetCompleteness] = useState<PolicyCompletenessType>('all')
  const [searchValue, onSetSearchValue] = useState('')
  const { getPolicyDashboard, data, ...list } = usePolicyDashboard({ roomId })
  const { loading, error, refetch } = list
  const ask = useCallback(
    () => getPolicyDashboard({ completeness, searchValue }),
    [getPolicyDashboard, completeness, searchValue],
  )
  const reloads = useReadWithPosts(roomId, ask, list)
  return {
    roomId,
    filters: { completeness, searchValue },
    /** Grows with the room's posts, of which one may be a policy. */
    reloads,
    users: data.users,
    list,
    /** They come with the list, which tells of a failure once they are held. */
    totals: { data: data.progress, loading, error: data.progress ? undefined : error, refetch },
    onSetCompleteness,
    onSetSearchValue,
  }
}

const PolicyDashboardContext = createContext<ReturnType<typeof usePolicyDashboardState> | null>(null)

/** Only for what stands within the page or its dialogs. */
export const usePolicyDashboardContext = () => useContext(PolicyDashboardContext)!

export const PolicyDashboardContextProvider = ({ children }: { children: ReactNode }) => (
  <PolicyDashboardContext value={usePolicyDashboardState()}>{children}</PolicyDashboardContext>
)

export const withPolicyDashboardContextProvider = withProviderAroundModals(PolicyDashboardContextProvider)
