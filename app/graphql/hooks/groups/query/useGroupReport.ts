import { useCallback } from 'react'
import { GET_GROUP_REPORT } from '~/graphql/gql/src/groups/query/getGroupReport'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Has the report on a group mailed, and tells whether it will be. A cached answer would send no mail. */
export function useGroupReport({ groupId }: { groupId: number }) {
  const [run, { loading, error }] = useLazyQuery(GET_GROUP_REPORT, { fetchPolicy: 'network-only' })
  const getReport = useCallback(
    async ({ email }: { email: string }) => (await run({ variables: { input: { groupId, email } } })).getGroupReport,
    [run, groupId],
  )
  return { getReport, loading, error }
}
