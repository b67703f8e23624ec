import { DISABLE_USER } from '~/graphql/gql/src/users/mutation/disableUser'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useDisableUser({ userId }: { userId: number }) {
  const [disableUser, { loading, error }] = useMutationFunction(DISABLE_USER, () => ({ variables: { userId } }))
  return { disableUser, loading, error }
}
