import { useCallback } from 'react'
import { GET_POLICY_DASHBOARD } from '~/graphql/gql/src/dashboards/query/getPolicyDashboard'
import { useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'

export type PolicyCompletenessType = 'all' | 'incomplete'

export interface PolicyFilters {
  searchValue: string
  completeness: PolicyCompletenessType
}
interface PolicyProgress {
  policyCount?: number
  userCount?: number
  /** The policies that everybody has accepted. */
  totalCompleted?: number
}

/** The members of a room with how many of its policies they have accepted, and how the whole room does. */
export function usePolicyDashboard({ roomId }: { roomId: string }) {
  const [ask, { answer, previousAnswer, ...list }] = useLazyPagedQuery(GET_POLICY_DASHBOARD, { list: 'users' })
  const getPolicyDashboard = useCallback(
    ({ searchValue, completeness }: PolicyFilters) =>
      ask({ roomId: Number.parseInt(roomId, 10), searchValue, completeness }),
    [ask, roomId],
  )
  // The filters change nothing in the totals, and those held for other filters may be old.
  const latest = list.isOpening ? (previousAnswer ?? answer) : (answer ?? previousAnswer)
  return {
    ...list,
    getPolicyDashboard,
    data: {
      users: answer?.users ?? undefined,
      progress: latest && ((latest.progress ?? {}) as PolicyProgress),
    },
  }
}
