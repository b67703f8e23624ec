import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { DISABLE_USER } from '~/graphql/gql/src/users/mutation/disableUser'

export function useDisableUser({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(DISABLE_USER)
  const disableUser = useCallback(() => mutate({ variables: { userId } }), [mutate, userId])
  return { disableUser, loading, error }
}
