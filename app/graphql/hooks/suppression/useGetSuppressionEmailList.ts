/*
 * Reads the suppressed addresses, first from the cache and then from the server.
 * `useDeleteSuppressionEmailList` writes its result to the same query, so a mounted list follows
 * without a `refetch`.
 */
import { useQuery } from '@apollo/client/react'
import type { GetSuppressionEmailListQuery } from '~/graphql/gql/generated'
import { GET_SUPPRESSION_EMAIL_LIST } from '~/graphql/gql/src/suppression/getSuppressionEmailList'

export type SuppressedEmail = NonNullable<GetSuppressionEmailListQuery['getSuppressionEmailList']>[number]

/** The addresses to which the tenant sends nothing any more. */
export function useGetSuppressionEmailList() {
  const { loading, error, data, refetch } = useQuery(GET_SUPPRESSION_EMAIL_LIST, { fetchPolicy: 'cache-and-network' })
  return { loading, error, data: data?.getSuppressionEmailList ?? undefined, refetch }
}
