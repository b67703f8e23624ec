import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import { GET_APP_MEMBER_DETAILS } from '~/graphql/gql/src/users/query/getAppMemberDetails'

interface AppMemberDetailsOptions {
  searchValue?: string
  /** The page, counted from 0. */
  cursor?: number
  /** Rows on a page. */
  take?: number
}

/** One page of the report on all members. */
export function useAppMemberDetails({ searchValue = '', cursor = 0, take }: AppMemberDetailsOptions) {
  const { loading, error, data, refetch } = useQuery(GET_APP_MEMBER_DETAILS, {
    variables: { input: { searchValue, cursor: { page: cursor }, take } },
  })
  const report = useMemo(() => {
    const { memberDetails, totalMembers } = data?.getAppMemberDetails ?? {}
    return { appMemberDetails: memberDetails ?? [], totalMembers: totalMembers ?? 0 }
  }, [data])
  return { loading, error, data: report, refetch }
}
