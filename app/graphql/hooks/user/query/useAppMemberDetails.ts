import { useQuery } from '@apollo/client/react'
import type { GetAppMemberDetailsQuery } from '~/graphql/gql/generated'
import { GET_APP_MEMBER_DETAILS } from '~/graphql/gql/src/users/query/getAppMemberDetails'

type MemberDetails = NonNullable<NonNullable<GetAppMemberDetailsQuery['getAppMemberDetails']>['memberDetails']>[number]

const nobody: MemberDetails[] = []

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
  const { memberDetails, totalMembers } = data?.getAppMemberDetails ?? {}
  return {
    loading,
    error,
    data: { appMemberDetails: memberDetails ?? nobody, totalMembers: totalMembers ?? 0 },
    refetch,
  }
}
