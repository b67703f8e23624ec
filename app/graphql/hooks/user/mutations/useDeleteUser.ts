import { DELETE_USER } from '~/graphql/gql/src/users/mutation/deleteUser'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useDeleteUser({ userId }: { userId: number }) {
  const [deleteUser, { loading, error }] = useMutationFunction(DELETE_USER, () => ({ variables: { userId } }))
  return { deleteUser, loading, error }
}
