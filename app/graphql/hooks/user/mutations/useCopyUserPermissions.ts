import type { CopyUserPermissionsInput } from '~/graphql/gql/generated'
import { COPY_USER_PERMISSIONS } from '~/graphql/gql/src/users/mutation/copyUserPermissions'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useCopyUserPermissions() {
  const [copyUserPermissions, { loading, error }] = useMutationFunction(
    COPY_USER_PERMISSIONS,
    (input: CopyUserPermissionsInput) => ({ variables: { input } }),
  )
  return { copyUserPermissions, loading, error }
}
