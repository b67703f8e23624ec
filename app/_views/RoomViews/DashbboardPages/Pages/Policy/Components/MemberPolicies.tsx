import { useEffect, useEffectEvent } from 'react'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Lessons, useReadWhenOpened } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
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

  // No news tells of policies that are accepted or removed while the page is open.
  const hasOtherCounts =
    read.data?.length !== policyCount || read.data.filter(({ completed }) => completed).length !== accepted
  const isListOld = !!read.data && !read.loading && !list.loading && hasOtherCounts
  const readListAnew = useEffectEvent(() => void list.refetchHeld().catch(() => {})) // it tells of that itself
  useEffect(() => {
    if (isListOld) readListAnew()
  }, [isListOld])

  if (!read.data) return missing
  return read.data.length ? <Lessons {...read.data} /> : <NoItemsInList labelId="no_policies" />
}
