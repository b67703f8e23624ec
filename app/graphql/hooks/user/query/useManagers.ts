import { useQuery } from '@apollo/client/react'
import type { GetManagersQuery } from '~/graphql/gql/generated'
import { GET_MANAGERS } from '~/graphql/gql/src/users/query/getManagers'

export type Manager = NonNullable<GetManagersQuery['getManagers']>[number]

const nobody: Manager[] = []

/** As whom the member may act. */
export function useManagers() {
  const { loading, error, data } = useQuery(GET_MANAGERS)
  return { data: data?.getManagers ?? nobody, loading, error }
}
