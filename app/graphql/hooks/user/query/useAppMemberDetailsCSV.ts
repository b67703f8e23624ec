import { useCallback } from 'react'
import { GET_APP_MEMBER_DETAILS_CSV } from '~/graphql/gql/src/users/query/getAppMemberDetailsCSV'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Has the report on all members mailed. A cached answer would send no mail. */
export function useAppMemberDetailsCSV() {
  const [run, { data, loading, error }] = useLazyQuery(GET_APP_MEMBER_DETAILS_CSV, { fetchPolicy: 'network-only' })
  const getAppMemberDetailsCSV = useCallback(({ email }: { email: string }) => run({ variables: { email } }), [run])
  return { data, loading, error, getAppMemberDetailsCSV }
}
