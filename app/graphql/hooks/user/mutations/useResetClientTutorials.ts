import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { RESET_CLIENT_TUTORIALS } from '~/graphql/gql/src/users/mutation/resetClientTutorials'

export function useResetClientTutorials({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(RESET_CLIENT_TUTORIALS)
  const resetClientTutorials = useCallback(() => mutate({ variables: { userId } }), [mutate, userId])
  return { resetClientTutorials, loading, error }
}
