import { useCallback } from 'react'
import { UNSUBSCRIBE_FROM_USER } from '~/graphql/gql/src/users/mutation/unsubscribeFromUser'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'

export function useUnsubscribeFromUser({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(UNSUBSCRIBE_FROM_USER)
  const unsubscribeFromUser = useCallback(
    () =>
      mutate({
        variables: { userId },
        optimisticResponse: { unsubscribeFromUser: { __typename: 'User', id: userId, subscribed: false } },
      }),
    [mutate, userId],
  )
  return { unsubscribeFromUser, loading, error }
}
