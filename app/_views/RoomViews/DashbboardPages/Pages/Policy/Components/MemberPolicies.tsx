import { Loader } from 'kits/loaders/loaderIndex'
import { useCallback, useEffect } from 'react'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { Lessons } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useUserPolicies } from '~/graphql/hooks/dashboards/query/useUserPolicies'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'

interface MemberPoliciesProps {
  userId: number
  roomId: string
  /** The policies are asked for at each opening, and whenever this grows. */
  opened: boolean
  reloads: number
}

export function MemberPolicies({ userId, roomId, opened, reloads }: MemberPoliciesProps) {
  const { getUserPolicies, data: policies, loading, error } = useUserPolicies({ roomId })
  const ask = useCallback(() => getUserPolicies({ userId }), [getUserPolicies, userId])
  const read = () => void ask().catch(() => {}) // `error` tells
  // biome-ignore lint/correctness/useExhaustiveDependencies: only an opening asks
  useEffect(() => {
    if (opened) read()
  }, [opened, ask])
  useListReloads({ reloads }, () => opened && read())
  const missing = useMissingRead(!!policies, { loading, error, refetch: ask })
  if (policies) return <Lessons {...policies} />
  return missing.failure ? <FailedRead {...missing} /> : <Loader size={100} isRelative />
}
