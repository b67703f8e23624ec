import { useQuery } from '@apollo/client/react'
import type { GetUserOrgChartsQuery } from '~/graphql/gql/generated'
import { GET_USER_ORG_CHARTS } from '~/graphql/gql/src/users/query/getUserOrgCharts'

const notAnswered: Partial<NonNullable<GetUserOrgChartsQuery['getUserOrgCharts']>> = {}

/** To whom a member reports, and who reports to the member: what is known, until the server has answered. */
export function useUserOrgCharts({ userId }: { userId: number }) {
  const { loading, error, data, refetch } = useQuery(GET_USER_ORG_CHARTS, {
    variables: { userId },
    fetchPolicy: 'cache-and-network',
  })
  return { data: data?.getUserOrgCharts ?? notAnswered, loading, error, refetch }
}
