import { useQuery } from '@apollo/client/react'
import type { GetBlacklistQuery } from '~/graphql/gql/generated'
import { GET_BLACKLIST } from '~/graphql/gql/src/blacklist/getBlacklist'

export type BlacklistEntry = NonNullable<GetBlacklistQuery['getBlacklist']>[number]

/** Who is kept from writing to the tenant by e-mail. */
export function useBlacklist() {
  const { loading, error, data, refetch } = useQuery(GET_BLACKLIST, { fetchPolicy: 'cache-and-network' })
  return { loading, error, data: data?.getBlacklist ?? undefined, refetch }
}
