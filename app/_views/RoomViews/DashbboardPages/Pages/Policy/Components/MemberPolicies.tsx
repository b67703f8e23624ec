import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Lessons, useReadWhenOpened } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useUserPolicies } from '~/graphql/hooks/dashboards/query/useUserPolicies'
import { usePolicyDashboardContext } from '../Context/PolicyDashboardContext'

interface MemberPoliciesProps {
  userId: number
  opened: boolean
}

export function MemberPolicies({ userId, opened }: MemberPoliciesProps) {
  const { roomId, reloads } = usePolicyDashboardContext()
  const { getUserPolicies, ...read } = useUserPolicies({ roomId })
  const missing = useReadWhenOpened({ opened, ask: () => getUserPolicies({ userId }), reloads, read })
  if (!read.data) return missing
  return read.data.length ? <Lessons {...read.data} /> : <NoItemsInList labelId="no_policies" />
}
