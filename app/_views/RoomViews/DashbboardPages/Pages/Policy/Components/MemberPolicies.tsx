/*
 * Lists one member's policies, which are read when the row opens and again when `reloads` grows.
 * The result is compared with the counts in the row; if they differ, the held member list is read
 * anew. While either is loading no entries are handed over, so an outdated pair isn't compared.
 */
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
  useFreshList({
    total: policyCount,
    completed: accepted,
    entries: read.loading || list.loading ? undefined : read.data,
    isCompleted: ({ completed }) => !!completed,
    refetchHeld: list.refetchHeld,
  })

  // No data yet means waiting or a failure, which `missing` shows; an empty list is an answer.
  if (!read.data) return missing
  return read.data.length ? (
    <Lessons {...read.data} />
  ) : (
    <NoItemsInList labelId="no_policies" defaultText="No policies yet" />
  )
}
