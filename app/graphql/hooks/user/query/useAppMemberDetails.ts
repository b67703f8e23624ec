import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import type { GetAppMemberDetailsQuery } from '~/graphql/gql/generated'
import { GET_APP_MEMBER_DETAILS } from '~/graphql/gql/src/users/query/getAppMemberDetails'

export type MemberDetailsRow = NonNullable<
  NonNullable<GetAppMemberDetailsQuery['getAppMemberDetails']>['memberDetails']
>[number]

interface AppMemberDetailsOptions {
  searchValue?: string
  /** Where the page begins: 0, or the `nextCursor` of the page before. */
  cursor?: number
  /** Rows on a page. */
  take?: number
}

/** One page of the report on all members. While it loads, the rows and the count of the last one stay. */
export function useAppMemberDetails({ searchValue = '', cursor = 0, take }: AppMemberDetailsOptions) {
  const { loading, error, data, previousData, refetch } = useQuery(GET_APP_MEMBER_DETAILS, {
    variables: { input: { searchValue, cursor: { page: cursor }, take } },
    fetchPolicy: 'cache-and-network',
  })
  const answer = data?.getAppMemberDetails
  const shown = answer ?? previousData?.getAppMemberDetails
  const report = useMemo(
    () => ({ appMemberDetails: shown?.memberDetails ?? [], totalMembers: shown?.totalMembers ?? 0 }),
    [shown],
  )
  return {
    loading,
    error,
    data: report,
    /** The rows are those that were asked for. */
    isAnswered: !!answer,
    /** By the rows that came: the cursors of some servers count pages, and others send none. */
    nextCursor: answer?.memberDetails?.length ? cursor + answer.memberDetails.length : undefined,
    refetch,
  }
}
