import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { CopyUserPermissionsInput } from '~/graphql/gql/generated'
import { COPY_USER_PERMISSIONS } from '~/graphql/gql/src/users/mutation/copyUserPermissions'

export function useCopyUserPermissions() {
  const [mutate, { loading, error }] = useMutation(COPY_USER_PERMISSIONS)
  const copyUserPermissions = useCallback(
    (input: CopyUserPermissionsInput) => mutate({ variables: { input } }),
    [mutate],
  )
  return { copyUserPermissions, loading, error }
}
