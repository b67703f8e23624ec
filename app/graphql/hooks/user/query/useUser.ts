import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { useSharedQuery } from '~/graphql/polyfill/useSharedQuery'

/** The signed-in member; one cached answer serves all who ask. */
export function useUser({ skip = false } = {}) {
  const { loading, error, data } = useSharedQuery(GET_USER, { skip })
  return { loading, error, data: data?.getMySettings ?? undefined }
}
