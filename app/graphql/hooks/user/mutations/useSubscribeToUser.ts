import { useCallback } from 'react'
import { SUBSCRIBE_TO_USER } from '~/graphql/gql/src/users/mutation/subscribeToUser'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'

export function useSubscribeToUser({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(SUBSCRIBE_TO_USER)
  const subscribeToUser = useCallback(
    () =>
      mutate({
        variables: { userId },
        optimisticResponse: { subscribeToUser: { __typename: 'User', id: userId, subscribed: true } },
      }),
    [mutate, userId],
  )
  return { subscribeToUser, loading, error }
}
