import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import {
  Lessons,
  useFreshList,
  useReadWhenOpened,
} from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useUserPolicies } from '~/graphql/hooks/dashboards/query/useUserPolicies'
import { usePolicyDashboardContext } from '../Context/PolicyDashboardContext'

interface MemberPoliciesProps {
  userId: number
  /** How many there are for them, and how many they have accepted, as the row says. */
  policyCount: number
  accepted: number
  opened: boolean
}

export function MemberPolicies({ userId, policyCount, accepted, opened }: MemberPoliciesProps) {
  const { roomId, reloads, list } = usePolicyDashboardContext()
  const { getUserPolicies, ...read } = useUserPolicies({ roomId })
  const missing = useReadWhenOpened({ opened, ask: () => getUserPolicies({ userId }), reloads, read })

  const hasOtherCounts =
    read.data?.length !== policyCount || read.data.filter(({ completed }) => completed).length !== accepted
  useFreshList(!!read.data && !read.loading && !list.loading && hasOtherCounts, list.refetchHeld)

  if (!read.data) return missing
  return read.data.length ? <Lessons {...read.data} /> : <NoItemsInList labelId="no_policies" />
}
