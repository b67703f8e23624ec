import { useCallback } from 'react'
import { GET_MY_TEAM_XLS } from '~/graphql/gql/src/dashboards/query/getMyTeamXLS'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Has the report on the member's team mailed. A cached answer would send no mail. */
export function useMyTeamXLS() {
  const [run, { data, loading, error }] = useLazyQuery(GET_MY_TEAM_XLS, { fetchPolicy: 'network-only' })
  const getMyTeamXLS = useCallback(({ email }: { email: string }) => run({ variables: { email } }), [run])
  return { getMyTeamXLS, data, loading, error }
}
