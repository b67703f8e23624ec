import { RESET_PROFILE_AVATAR } from '~/graphql/gql/src/users/mutation/resetProfileAvatar'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useResetProfileAvatar({ userId }: { userId: number }) {
  const [resetProfileAvatar, { loading, error }] = useMutationFunction(RESET_PROFILE_AVATAR, () => ({
    variables: { userId },
  }))
  return { resetProfileAvatar, loading, error }
}
