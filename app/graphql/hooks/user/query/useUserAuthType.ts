import { useQuery } from '@apollo/client/react'
import { GET_USER_AUTH_TYPE } from '~/graphql/gql/src/users/query/getUserAuthType'

/** "local" for a password of this tenant, else the type of the sign-in server that knows the member. */
export function useUserAuthType({ userId }: { userId: number }) {
  const { loading, error, data } = useQuery(GET_USER_AUTH_TYPE, { variables: { userId } })
  return { loading, error, data: data?.getUserAuthType }
}
