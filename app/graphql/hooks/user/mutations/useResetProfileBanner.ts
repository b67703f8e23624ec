import { RESET_PROFILE_BANNER } from '~/graphql/gql/src/users/mutation/resetProfileBanner'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useResetProfileBanner({ userId }: { userId: number }) {
  const [resetProfileBanner, { loading, error }] = useMutationFunction(RESET_PROFILE_BANNER, () => ({
    variables: { userId },
  }))
  return { resetProfileBanner, loading, error }
}
