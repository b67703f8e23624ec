import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { ResetUserPasswordInput } from '~/graphql/gql/generated'
import { RESET_USER_PASSWORD } from '~/graphql/gql/src/users/mutation/resetUserPassword'

export function useResetUserPassword() {
  const [mutate, { loading, error }] = useMutation(RESET_USER_PASSWORD)
  const resetUserPassword = useCallback((input: ResetUserPasswordInput) => mutate({ variables: { input } }), [mutate])
  return { resetUserPassword, loading, error }
}
