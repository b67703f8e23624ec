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
  return read.data ? <Lessons {...read.data} /> : missing
}
