import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { REACTIVATE_USER } from '~/graphql/gql/src/users/mutation/reactivateUser'

export function useReactivateUser() {
  const [mutate, { loading, error, data }] = useMutation(REACTIVATE_USER)
  const reactivateUser = useCallback(({ userId }: { userId: number }) => mutate({ variables: { userId } }), [mutate])
  return { reactivateUser, loading, error, data }
}
