import type { ResetUserPasswordInput } from '~/graphql/gql/generated'
import { RESET_USER_PASSWORD } from '~/graphql/gql/src/users/mutation/resetUserPassword'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useResetUserPassword() {
  const [resetUserPassword, { loading, error }] = useMutationFunction(
    RESET_USER_PASSWORD,
    (input: ResetUserPasswordInput) => ({ variables: { input } }),
  )
  return { resetUserPassword, loading, error }
}
