import { useQuery } from '@apollo/client/react'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'

/** The signed-in member; one cached answer serves all who ask. */
export function useUser({ skip = false } = {}) {
  const { loading, error, data } = useQuery(GET_USER, { skip })
  return { loading, error, data: data?.getMySettings ?? undefined }
}
