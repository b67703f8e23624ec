import { useQuery } from '@apollo/client/react'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'

/** The signed-in member; one cached answer serves all who ask. */
export function useUser() {
  const { loading, error, data } = useQuery(GET_USER)
  return { loading, error, data: data?.getMySettings ?? undefined }
}
