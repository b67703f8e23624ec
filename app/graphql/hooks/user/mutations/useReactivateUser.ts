import { REACTIVATE_USER } from '~/graphql/gql/src/users/mutation/reactivateUser'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useReactivateUser() {
  const [reactivateUser, { loading, error, data }] = useMutationFunction(
    REACTIVATE_USER,
    ({ userId }: { userId: number }) => ({ variables: { userId } }),
  )
  return { reactivateUser, loading, error, data }
}
