import { LOG_USER_OUT_OF_ALL_DEVICES } from '~/graphql/gql/src/users/mutation/logUserOutOfAllDevices'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useLogUserOutOfAllDevices({ userId }: { userId: number }) {
  const [logUserOutOfAllDevices, { loading, error }] = useMutationFunction(LOG_USER_OUT_OF_ALL_DEVICES, () => ({
    variables: { userId },
  }))
  return { logUserOutOfAllDevices, loading, error }
}
