import { RESET_CLIENT_TUTORIALS } from '~/graphql/gql/src/users/mutation/resetClientTutorials'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useResetClientTutorials({ userId }: { userId: number }) {
  const [resetClientTutorials, { loading, error }] = useMutationFunction(RESET_CLIENT_TUTORIALS, () => ({
    variables: { userId },
  }))
  return { resetClientTutorials, loading, error }
}
