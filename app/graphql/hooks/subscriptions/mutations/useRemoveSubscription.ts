/*
 * Ends a follow. The id must be that of the followed item itself, since the cached mark is found
 * by it as well as the server's input filled.
 */
import { useCallback } from 'react'
import { REMOVE_SUBSCRIPTION } from '~/graphql/gql/src/subscriptions/mutation/removeSubscription'
import { type FollowOptions, useFollowChange } from './useFollowChange'

export function useRemoveSubscription(options: FollowOptions) {
  const [change, { loading, error }] = useFollowChange(REMOVE_SUBSCRIPTION, false, options)
  const unsubscribe = useCallback(
    ({ subscriptionId }: { subscriptionId: number }) => change(subscriptionId, { subscriptionId }),
    [change],
  )
  return { unsubscribe, loading, error }
}
